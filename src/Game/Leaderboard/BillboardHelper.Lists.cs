/*
 * Serves the rankings of players, teams and friends out of one shared Lists object. The getters
 * for players and teams go through Read, which renews a cache when it is due or restores the saved
 * copy during maintenance; the caches' update events then fill the collections that the getters
 * return. Friends have no timer and are asked for directly. Fetches go through Request, which
 * waits for the account and lets only good answers through. Initialize has to come first, since
 * the getters give null without it.
 */
using Cellora.Account;
using static Cellora.Leaderboard.BillboardBackend;

namespace Cellora.Leaderboard;

// Players and teams are kept for an hour, friends not at all. During maintenance nothing is asked, and the saved lists serve.
partial class BillboardHelper
{
    /// <summary>
    /// Created by Initialize and dropped when the app resets.
    /// </summary>
    static Lists? lists;

    /// <summary>What the lists show has changed: an open one should be read again.</summary>
    public static event Action? OnListsOutdated;

    public static bool IsReady => lists is not null;

    /// <summary>From the last good list of teams.</summary>
    public static int TeamCapacity { get; private set; }

    /// <summary>
    /// Before Initialize there is nothing cached, so the answer is true.
    /// </summary>
    public static bool IsWillUpdatePlayersCache => lists?.Players.IsWillUpdate ?? true;

    public static bool IsWillUpdateTeamsCache => lists?.Teams.IsWillUpdate ?? true;

    public static async Task<BillboardItemDataCollection<BillboardPlayerItemData>?> GetLocalPlayerItemDataCollection() =>
        (await Read(lists?.Players))?.LocalPlayers;

    public static async Task<BillboardItemDataCollection<BillboardPlayerItemData>?> GetGlobalPlayerItemDataCollection() =>
        (await Read(lists?.Players))?.GlobalPlayers;

    public static async Task<BillboardItemDataCollection<BillboardTeamItemData>?> GetLocalTeamItemDataCollection() =>
        (await Read(lists?.Teams))?.LocalTeams;

    public static async Task<BillboardItemDataCollection<BillboardTeamItemData>?> GetGlobalTeamItemDataCollection() =>
        (await Read(lists?.Teams))?.GlobalTeams;

    /// <summary>A read that fails empties it.</summary>
    public static async Task<BillboardItemDataCollection<BillboardFriendItemData>?> GetFriendItemDataCollection()
    {
        // During maintenance this gives the friends of the last read, or null if there was none;
        // without lists it is null too.
        if (lists is not { } kept || TaloranHelper.IsServiceUnavailable)
            return lists?.Friends;

        // Numbers the reads so that a late answer can't replace a newer one. If read 1 is still
        // waiting when read 2 starts, the counter stands at 2, and the answer to read 1 is
        // dropped. Both callers still get the same collection.
        var read = ++kept.FriendReads;
        var answer = await Request(static token => PlayersFriends(token, new([])));
        if (read == kept.FriendReads)
            (kept.Friends ??= new()).Update(answer?.friends);
        return kept.Friends;
    }

    /// <summary>Both lists are fetched now, whatever their age.</summary>
    public static void UpdateAllCaches()
    {
        // Neither fetch is awaited, so the collections still hold the old entries when this
        // returns.
        lists?.Players.Update().Forget();
        lists?.Teams.Update().Forget();
    }

    /// <summary>Each list is fetched at its next read.</summary>
    public static void ReserveUpdateAllCaches()
    {
        lists?.Players.ReserveUpdate();
        lists?.Teams.ReserveUpdate();
        // Raised after both caches are marked, so a listener that reads at once causes a new
        // fetch.
        OnListsOutdated.Raise();
    }

    /// <summary>
    /// Returns the whole Lists, so that each getter can pick its collection after the same steps. T
    /// only lets it take either cache.
    /// </summary>
    static async Task<Lists?> Read<T>(TimerCache<T>? cache) where T : class
    {
        // The getters pass null as long as there are no lists.
        if (cache is null)
            return null;
        if (!TaloranHelper.IsServiceUnavailable)
            await cache.UpdateCacheIfNeed();
        if (TaloranHelper.IsServiceUnavailable) // this very fetch may have been the first to hear of it
            EnsureRestored(lists!);
        return lists;
    }

    static void EnsureRestored(Lists kept)
    {
        if (kept.IsRestored)
            return;
        // Set before the attempt, so the saved lists are tried once for each Lists object, even if
        // nothing could be restored.
        kept.IsRestored = true;
        // A fetched list is never replaced by a saved one, and its saved copy isn't even loaded.
        // Players and teams are judged apart, so one may be restored while the other keeps its
        // fetched data.
        var players = kept.Players.CachedData is null && kept.Players.Restore(BillboardCacheStorage.LoadPlayers());
        var teams = kept.Teams.CachedData is null && kept.Teams.Restore(BillboardCacheStorage.LoadTeams());
        R7NLogger.Log($"{Name} :: EnsureRestored : players : {players} / teams : {teams}");
    }

    /// <summary>
    /// The save runs only for a good answer, so a failure leaves the last saved list in place.
    /// </summary>
    static Task<PlayersListResponse?> RequestPlayersList() =>
        Request(static token => PlayersList(token, new(Country)), BillboardCacheStorage.SavePlayers);

    static Task<TeamsListResponse?> RequestTeamsList() =>
        Request(static token => TeamsList(token, new(Country)), BillboardCacheStorage.SaveTeams);

    /// <returns>A good answer, or none.</returns>
    static async Task<T?> Request<T>(Func<string?, Task<T?>> send, Action<T>? save = null) where T : BaseResponse
    {
        // The order matters: the token is read only once the account is ready. An answer that
        // reports a failure becomes null here, so neither the caches nor the storage take it for a
        // list.
        if (!await TaloranHelper.WaitReady() || await send(TaloranHelper.AccessToken) is not { } answer || answer.IsFailure())
            return null;
        save?.Invoke(answer);
        return answer;
    }

    /// <summary>The collections stay the same objects, so whoever holds one sees the newest entries.</summary>
    sealed class Lists
    {
        public readonly TimerCache<PlayersListResponse> Players = new(TimeSpan.FromHours(1), RequestPlayersList);
        public readonly TimerCache<TeamsListResponse> Teams = new(TimeSpan.FromHours(1), RequestTeamsList);
        public readonly BillboardItemDataCollection<BillboardPlayerItemData> LocalPlayers = new();
        public readonly BillboardItemDataCollection<BillboardPlayerItemData> GlobalPlayers = new();
        public readonly BillboardItemDataCollection<BillboardTeamItemData> LocalTeams = new();
        public readonly BillboardItemDataCollection<BillboardTeamItemData> GlobalTeams = new();

        public BillboardItemDataCollection<BillboardFriendItemData>? Friends;
        /// <summary>
        /// Number of the latest friends request, compared when an answer arrives.
        /// </summary>
        public int FriendReads;
        public bool IsRestored;

        public Lists()
        {
            // Hooked up in the constructor, before anybody can start a fetch. One answer fills
            // both collections, so the local and the global ranking come from the same moment.
            Players.OnUpdateCache += answer =>
            {
                LocalPlayers.Update(answer.local);
                GlobalPlayers.Update(answer.global);
            };
            Teams.OnUpdateCache += answer =>
            {
                TeamCapacity = answer.capacity;
                LocalTeams.Update(answer.local);
                GlobalTeams.Update(answer.global);
            };
        }
    }
}
