using Cellora.Account;

namespace Cellora.Leaderboard;

/// <summary>The game's way to post its stars, and the screen's way to a board.</summary>
[Guarded]
static class LeaderboardDataHelper
{
    public const string StarScoreKey = "LEADERBOARD_STAR_SCORE";
    public const string TimeScoreKey = "LEADERBOARD_TIME_SCORE";

    /// <summary>Is there from the moment a score is stored until the service has taken it.</summary>
    public const string PlayOnOfflineKey = "LEADERBOARD_PLAY_OFFLINE";

    /// <summary>Whose scores those are.</summary>
    const string ScoreOwnerKey = "LEADERBOARD_SCORE_OWNER";

    /// <summary>The name under which the service has taken the last one.</summary>
    const string SentNameKey = "LEADERBOARD_SENT_NAME";

    static int reads;

    static LeaderboardDataHelper() => App.Resetting += static () => (MyLeaderboardItemData, reads) = (null, 0);

    /// <summary>The player's own entry of the board that was last asked for.</summary>
    public static BillboardItemData? MyLeaderboardItemData { get; private set; }

    public static bool HasRank => MyLeaderboardItemData is not null;

    public static int TeamCapacity => BillboardHelper.TeamCapacity;

    /// <summary>A score waits, or the service knows it under an older name. A player without a star isn't ranked.</summary>
    public static bool HasOfflineRecord =>
        Preferences.Has(PlayOnOfflineKey) || (Preferences.GetInt(StarScoreKey) > 0 && Preferences.GetText(SentNameKey) != MyName);

    public static bool CanUpload => BillboardHelper.IsReady && Device.IsOnline && !TaloranHelper.IsServiceUnavailable;

    static string MyName => BillboardHelper.ExFunctions?.MyName ?? "";

    /// <summary>Keeps and sends a score that is higher than all before. Any call sends one that is still waiting.</summary>
    public static void UploadPlayerData(int score1, int score2, Dictionary<string, object?>? metaData = null)
    {
        ForgetOthersScore();
        if (!Preferences.Has(StarScoreKey) || Preferences.GetInt(StarScoreKey) < score1)
        {
            Preferences.Set(StarScoreKey, score1);
            Preferences.Set(TimeScoreKey, score2);
            Preferences.Set(PlayOnOfflineKey, 1);
        }
        SendWaitingScore(metaData).Forget();
    }

    public static Task UploadOfflinePlayData() => SendWaitingScore(null);

    /// <summary>Whether reading the board means waiting for the service.</summary>
    public static bool IsWillUpdate(Group groupType)
    {
        if (!Enum.IsDefined(groupType))
            Debugger.LogError($"not supported GroupType : {groupType}");
        return groupType switch
        {
            Group.Players => BillboardHelper.IsWillUpdatePlayersCache,
            Group.Team => BillboardHelper.IsWillUpdateTeamsCache,
            _ => true,
        };
    }

    /// <returns>The collection's own list, which its next update empties; none when the board can't be had.</returns>
    public static Task<List<BillboardItemData>?> GetLeaderboardData(Group groupType, SubGroup subGroupType) =>
        (groupType, subGroupType) switch
        {
            (Group.Players, SubGroup.Global) => Read(BillboardHelper.GetGlobalPlayerItemDataCollection()),
            (Group.Players, SubGroup.Local) => Read(BillboardHelper.GetLocalPlayerItemDataCollection()),
            (Group.Team, SubGroup.Global) => Read(BillboardHelper.GetGlobalTeamItemDataCollection()),
            (Group.Team, SubGroup.Local) => Read(BillboardHelper.GetLocalTeamItemDataCollection()),
            (Group.Players or Group.Team, _) => Task.FromResult<List<BillboardItemData>?>(null),
            _ => Read(BillboardHelper.GetFriendItemDataCollection()),
        };

    static async Task<List<BillboardItemData>?> Read<T>(Task<BillboardItemDataCollection<T>?> coming)
        where T : BillboardItemData, new()
    {
        var read = ++reads;
        var collection = await coming;
        if (read == reads)
            MyLeaderboardItemData = collection?.MyItemData;
        return collection?.Datas;
    }

    /// <summary>
    /// After a sign-in or a deletion, the best of the account before says nothing of this one's. What was reached before there was
    /// any account is this one's.
    /// </summary>
    static void ForgetOthersScore()
    {
        if (TaloranHelper.UserId is not { } userId || Preferences.GetText(ScoreOwnerKey) is var owner && owner == userId)
            return;
        if (owner != "")
            Array.ForEach([StarScoreKey, TimeScoreKey, PlayOnOfflineKey, SentNameKey], Preferences.Delete);
        Preferences.Set(ScoreOwnerKey, userId);
    }

    static async Task SendWaitingScore(Dictionary<string, object?>? metaData)
    {
        if (!HasOfflineRecord || !CanUpload || !await TaloranHelper.WaitReady())
            return;
        ForgetOthersScore(); // the login may have brought another account
        if (!HasOfflineRecord)
            return;
        var (userId, name, stars) = (TaloranHelper.UserId, MyName, Preferences.GetInt(StarScoreKey));
        var isTaken = await BillboardHelper.UploadPlayerData(name, stars, Preferences.GetInt(TimeScoreKey), metaData);
        if (!isTaken || userId != TaloranHelper.UserId)
            return;
        Preferences.Set(SentNameKey, name);
        if (stars == Preferences.GetInt(StarScoreKey)) // a higher one may have begun to wait meanwhile
            Preferences.Delete(PlayOnOfflineKey);
    }
}
