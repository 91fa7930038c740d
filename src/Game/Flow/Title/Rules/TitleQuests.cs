/*
 * Reports quests that the player has already earned but that still stand open. The title page
 * calls ReportSignIns on entering, and a second later the check of purchases and then CheckQuest,
 * which ends by uploading the quests.
 */
using Cellora.CloudSave;
using Cellora.Quests;
using Cellora.Store;

namespace Cellora.Flow;

/// <summary>Catches up on quests whose report went astray: done on another device, or before the quest was there.</summary>
[Guarded]
static class TitleQuests
{
    static readonly string[] hintPacks = ["hint10", "hint55", "hint110"];

    public static void ReportSignIns()
    {
        if (Director.SignPlatform)
            QuestReporter.SigninPlatform();
        if (Director.SignFacebook)
            QuestReporter.SigninFacebook();
        // Cleared after both reports, so a sign-in isn't reported again on the next visit.
        Director.SignPlatform = Director.SignFacebook = false;
    }

    public static void CheckQuest()
    {
        if (Ledgerwick.IsRich)
            QuestReporter.ReportCommonQuest(true, QuestMethod.Purchase, false);
        QuestReporter.Quest(); // an earlier version left some open beyond their number
        CheckAbnormalQuest();
        // Last, so that the upload comes after the quests closed by the steps above.
        ImprintaHelper.UploadClientData(SnapshotKeys.Quests);
    }

    public static void CheckPurchaseQuestClear()
    {
        if (Director.IsAdFree)
            Director.RemoveBanner();
        if (Wallet.GetItemCount(ItemIds.AdFree) > 0)
            QuestReporter.PurchaseAdfree();
        if (Array.Exists(hintPacks, static pack => Wallet.GetItemCount(pack) > 0))
            QuestReporter.PurchaseHint();
    }

    static void CheckAbnormalQuest()
    {
        // The rate reads as done/target: "3/3" closes the quest, "2/3" doesn't, and "0/0" is kept
        // out by the test for "0". Null or a text without exactly two parts is passed over.
        foreach (var quest in QuestBook.Released)
            if (!quest.record.isClear && QuestReporter.QuestSuccessRate(quest)?.Split('/') is [not "0" and var done, var target]
                && done == target)
            {
                quest.SaveContext();
                QuestNotice.Overlooked(quest);
            }
    }
}
