using Cellora.Ads;
using Cellora.Store;
using Cellora.Teams;
using Zone = Cellora.Quests.DailyClearPopupHandler.Zone;

namespace Cellora.Gallery;

/// <summary>
/// Keeps its own account of the coins. It doesn't ask the wallet why they changed: it sees what happens in the game, knows what
/// that costs or brings, and compares in every frame.
/// </summary>
sealed class CoinBook
{
    const string OwedGift = "DailyRewardOwed";
    const string Item = "hint or remover";
    const string Gift = "gift";
    const string Quest = "quest";

    readonly List<Entry> entries = [];
    readonly HashSet<string> paidTeams = [];

    /// <summary>What the last video, watched to its end, has not brought yet.</summary>
    readonly HashSet<string> videoRewards = [];
    readonly IDictionary<string, int> tally;
    int questsPaid;
    int hints;
    bool isGiftOwed = Preferences.Has(OwedGift);

    /// <param name="tally">Counts the reasons.</param>
    public CoinBook(int brought, IDictionary<string, int> tally)
    {
        (Balance, this.tally) = (brought, tally);
        BoardEvents.ItemUsed += () => entries.Add(new(Item, [-25, -20, -15, -10], WithVideo: 0));
        Wallet.ItemChangedCallback += (_, _) => NoteGift(); // an old gift is paid in the very frame in which the next is won
        Ledgerwick.OnGranting += item =>
            entries.Add(new("purchase", [item.rewards.Sum(static part => part.itemId == ItemIds.Coin ? part.count : 0)]));
    }

    public int Balance { get; private set; }

    /// <summary>The game has loaded its wallet.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>It has loaded another one since.</summary>
    public bool IsReplaced { get; set; }

    static int QuestsPaid => DataContainer.Data.quests.Count(static quest => quest.record.isRecive);

    static int Hints => Wallet.GetItemCount(ItemIds.Hint);

    public void Replace(int coins)
    {
        Count("the server's copy");
        (Balance, questsPaid, hints, IsReplaced) = (coins, QuestsPaid, Hints, false);
    }

    /// <exception cref="WildFailure">What has happened since the last call doesn't explain the coins.</exception>
    public void Settle()
    {
        if (!Wallet.IsValid())
            return;
        if (!IsOpen)
            (IsOpen, questsPaid, hints) = (true, QuestsPaid, Hints);

        var change = Wallet.GetItemCount(ItemIds.Coin) - Balance;
        NoteVideo();
        NoteGift();
        NoteQuests();
        NoteOldHints();
        if (change < 0 && entries.Count == 0)
            NoteTeam();
        if (!Explains(0, change))
            throw new WildFailure($"The coins went from {Balance} to {Balance + change}, for [{string.Join("; ", entries)}].");
        entries.ForEach(entry => Count(entry.Reason));
        entries.Clear();
        Balance += change;
    }

    void NoteVideo()
    {
        if (!PracticeAdCard.IsOpen)
            return;
        videoRewards.Clear();
        var card = Scenes.Find<PracticeAdCard>()!.Owner;
        if (card.FindAllBelow<Label>(inactive: false).Exists(static label => label.Text == "Reward earned"))
            videoRewards.UnionWith([OwedGift, Item, Gift, Quest]);
    }

    void NoteGift()
    {
        var isOwed = Preferences.Has(OwedGift);
        if (isOwed && !isGiftOwed && (Zone)Preferences.GetInt(OwedGift) is Zone.STORE_REWARD or Zone.WATCH_ADS
            && !videoRewards.Remove(OwedGift))
            throw new WildFailure($"A video's coins are given, but none was watched to its end.");
        if (isGiftOwed && !isOwed)
            entries.Add(new(Gift, [15], WithVideo: 30));
        isGiftOwed = isOwed;
    }

    void NoteQuests()
    {
        (var before, questsPaid) = (questsPaid, QuestsPaid);
        if (questsPaid != before)
            entries.Add(new(Quest, [10 * (questsPaid - before)], WithVideo: 20 * (questsPaid - before)));
    }

    void NoteOldHints()
    {
        (var before, hints) = (hints, Hints);
        if (before - hints is > 0 and var given)
            entries.Add(new("old hints", [given < 6 ? 25 * given : 15 * given + 50]));
    }

    void NoteTeam()
    {
        if (TeamDBController.Instance.GetBand() is { Rank: MemberRank.Leader } band && paidTeams.Add(band.MyTeamId))
            entries.Add(new("team", [-150]));
    }

    /// <summary>Whether the entries from this one on add up to the change.</summary>
    bool Explains(int first, int change)
    {
        if (first == entries.Count)
            return change == 0;
        var entry = entries[first];
        if (entry.Amounts.Any(amount => Explains(first + 1, change - amount)))
            return true;
        if (entry.WithVideo is not { } better || !Explains(first + 1, change - better) || !videoRewards.Remove(entry.Reason))
            return false;
        Count("video");
        return true;
    }

    void Count(string reason) => tally[reason] = tally.TryGetValue(reason, out var times) ? times + 1 : 1;

    /// <param name="Amounts">One of them is right.</param>
    /// <param name="WithVideo">Or this one, once after a video.</param>
    sealed record Entry(string Reason, int[] Amounts, int? WithVideo = null)
    {
        public override string ToString() => FormattableString.Invariant($"{Reason}: {string.Join(" or ", Amounts)}");
    }
}
