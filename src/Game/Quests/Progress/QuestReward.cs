using Cellora.Analytics;
using Cellora.Flow;
using Cellora.Store;

namespace Cellora.Quests;

/// <summary>The coins for completed quests. Until they are taken the quests keep waiting, also over a restart.</summary>
sealed class QuestReward(IEnumerable<Data.Quest> completed, string writer)
{
    readonly Data.Quest[] quests = [.. completed.Where(QuestBook.IsRewardWaiting)];

    public static int CoinsEach => Director.GetPriceArr("quest")[0];

    public int Coins => quests.Length * CoinsEach;

    bool CanBeTaken => quests.Length > 0 && quests.All(QuestBook.IsRewardWaiting) && Wallet.IsValid();

    /// <summary>Pays, and marks the quests, in one write to the disk. Tells the coins paid: none a second time.</summary>
    public int Take(bool twice)
    {
        if (!CanBeTaken)
            return 0;
        var amount = twice ? 2 * Coins : Coins;
        Wallet.Gain(ItemIds.Coin, amount, twice ? "x2quest" : "quest", beforeTelling: () => SaveMarker.Around(writer, Write));
        LedgerwickLogger.SendLog(twice ? LedgerwickStatus.Earn_ad : LedgerwickStatus.Earn, LedgerwickWhere.quest,
            ItemIds.Coin, amount, LedgerwickLogger.coinPrice, true);
        EconomyLog.SendEconomyLog(EconomyLog.LOG_FROM.QUEST, EconomyLog.LOG_TYPE.SUPPLY, ItemIds.Coin, amount);
        QuestReporter.RaiseChanged();
        return amount;
    }

    void Write()
    {
        Wallet.Save(ignorePrefsSave: true);
        foreach (var quest in quests)
        {
            quest.record.isRecive = true;
            quest.SaveContext();
        }
    }
}
