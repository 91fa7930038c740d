using Cellora.Analytics;
using Cellora.CloudSave;
using Cellora.Flow;
using Cellora.Store;
using static Cellora.Quests.DailyClearPopupHandler;

namespace Cellora.Quests;

/// <summary>
/// The coins of a gift. They are noted as owed when it is won, because a finished run can't be played again: a game that stops
/// before they are taken pays them at its next start.
/// </summary>
[Guarded]
sealed class DailyReward(Zone zone, DateTime? day = null)
{
    public const int RewardCoinCount = 15;

    /// <summary>Holds the zone.</summary>
    const string OwedKey = "DailyRewardOwed";
    const string ContinueCountKey = "LAST_MIN_CONTINUE_COUNT";
    const string Writer = "DailyClearPopupHandler.coSelectAnimation";

    public Zone Zone => zone;

    /// <summary>Only these finish a mode: a video or a level of a package says nothing of today's puzzles.</summary>
    bool EndsRun =>
        zone is (>= Zone.TIMEATTACK_1 and <= Zone.TIMEATTACK_3) or (>= Zone.TIMEATTACK_4 and <= Zone.BRAIN_PUZZLE);

    /// <summary>What was won by playing can be doubled with a video.</summary>
    public bool IsZoneDailyPuzzle => zone is Zone.CLEAR_20TIMES or (>= Zone.TIMEATTACK_4 and <= Zone.BRAIN_PUZZLE);

    public string AdZoneName => zone == Zone.CLEAR_20TIMES ? "Clear20lvRewardButton" : "DailypuzzleDoubleButton";

    /// <summary>The gift that was won and not taken yet, if there is one.</summary>
    public static DailyReward? Owed => Preferences.Has(OwedKey) ? new((Zone)Preferences.GetInt(OwedKey)) : null;

    public static void PayOwed() => new DailyReward((Zone)Preferences.GetInt(OwedKey)).Take(twice: false);

    /// <param name="zone">What it is for.</param>
    /// <param name="day">The finished run's; today without one.</param>
    public static DailyReward Won(Zone zone, DateTime? day = null)
    {
        var reward = new DailyReward(zone, day);
        reward.Win();
        return reward;
    }

    /// <summary>Notes the debt and the finished run in one write to the disk.</summary>
    public void Win()
    {
        PayOwed();
        SaveMarker.Around(Writer, () =>
        {
            Preferences.Set(OwedKey, (int)zone);
            Preferences.Set(ContinueCountKey, 0);
            if (EndsRun)
                RecordClear();
        });
        if (!EndsRun)
            return;
        QuestReporter.DailyClear();
        if (!QualitySettingHandler.IsLowEffect)
            ImprintaHelper.UploadClientData(SnapshotKeys.UserGame);
    }

    /// <summary>Pays, and strikes the debt, in one write to the disk. Tells the coins paid: none a second time.</summary>
    [Guarded(Failure = 0)]
    public int Take(bool twice)
    {
        if (!Preferences.Has(OwedKey) || !Wallet.IsValid())
            return 0;
        var amount = twice ? 2 * RewardCoinCount : RewardCoinCount;
        Wallet.Gain(ItemIds.Coin, amount, twice ? "x2" : "", beforeTelling: static () =>
        {
            Wallet.Save(ignorePrefsSave: true);
            Preferences.Delete(OwedKey);
            Preferences.Save();
        });
        SendLog(amount, twice);
        return amount;
    }

    void RecordClear()
    {
        var user = DataContainer.Data.userdata;
        user.record.dailyClearCount++;
        user.SaveContext();
        SaveClearStatus(isTimeAttack: false, day ?? Clock.Now);
    }

    void SendLog(int amount, bool twice)
    {
        LedgerwickWhere? place = zone switch
        {
            Zone.WATCH_ADS => LedgerwickWhere.playscene,
            Zone.STORE_REWARD => LedgerwickWhere.shop,
            Zone.BRAIN_PUZZLE => LedgerwickWhere.daily_brain,
            _ => IsZoneDailyPuzzle ? LedgerwickWhere.daily_mission : null,
        };
        var status = IsZoneDailyPuzzle && !twice ? LedgerwickStatus.Earn : LedgerwickStatus.Earn_ad;
        if (place is { } where)
            LedgerwickLogger.SendLog(status, where, ItemIds.Coin, amount, LedgerwickLogger.coinPrice, true);
    }
}
