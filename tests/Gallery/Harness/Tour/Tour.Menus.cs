/*
 * Stages of a round that need no board: quests, shop, team, ranking and the popups that rarely
 * come up. Each begins at the title page, to which Round goes back after every stage, and moves on
 * by Visit, which clicks a target and waits until the screen rests. FoundTeam has to run before
 * LeaveTeam, which gives the team up so that the next round can found one again.
 */
using System.Numerics;
using Cellora.CloudSave;
using Cellora.Flow;
using Cellora.Quests;
using Cellora.Net;
using Cellora.Settings;
using Cellora.Shop;
using Cellora.Teams;
using static Cellora.Gallery.TourHand;

namespace Cellora.Gallery;

// All that is no board.
partial class Tour
{
    static readonly string[] plainPopups =
    [
        "DataSyncNoticePopup", "UnLockPackagePopup", "PackageResetPopup", "PackageResetConfirmPopup", "TutorialClearPopup",
        "PlayExitPopup", "TimeAttackRetryPopup", "TimeAttackTutorialPopup", "TimeAttackExitPopup", "RotateTutorialPopup",
        "NoVideoPopup", "DailyUnLockPackagePopup", "NewsPopup", "NewIAPPopup", "XMasIAPPopup", "ExitPopup", "NoticePopup",
        "StoreUpdatePopup", "ReviewPopup", "ReviewCompletePopup", "MigratePopup", "MigrateCompletePopup",
        "RotateUnLockPackagePopup", "DataSyncConnectPopup", "DataSyncDisconnectPopup", "DataSyncSuccessPopup",
        "DataSyncSaveLoadPopup", "ConnectFailPopup", "ConnectFailGDPRPopup", "IapUnLockPackagePopup", "CPPopup", "BFConduitPopup",
        "BFSerialPopup", "BFBestDealPopup", "VTConduitPopup", "VTSerialPopup", "VTBestDealPopup", "NoNetworkPopup",
        "InputNamePopup",
    ];

    /// <summary>
    /// Built anew at each reading, so the quest comes from the data as it is then, and each round
    /// hands over new parameter objects.
    /// </summary>
    static (string Name, object Parameter)[] PopupsWithParameters =>
    [
        ("PackageClearPopup", "Basic 5"),
        ("GiveHintPopup", Play.GiveHintPopupHandler.KIND.VIDEOAD_HINT1),
        ("QuestNonCompletePopup", DataContainer.Data.quests[^1]),
        ("DailyAssertPopup", DailyAssertPopupHandler.Cleared),
        ("DataSyncFailPopup", SYNC_MESSAGE.NO_NETWORK),
        ("SelectDataPopup", new SelectDataParam(new(), new())),
        ("SelectDataConfirmPopup", new SelectDataConfirmParam(ResolveDataConflictResult.SelectServer, new())),
        ("DataSyncSaveLoad2Popup", new object[] { SYNC_KIND.SAVE, new Dictionary<string, string>() }),
        ("SpecialSalePopup", new object?[] { Vector3.Zero, null }),
        ("BundleBuyPopup", BUNDLE_TYPE.BEGINNER),
        ("VideoAdsPopup", VideoAdsPopupHandler.ZONE.STORE_POPUP),
        ("PushGiftPopup", new ControlCenter.Msg { idx = "1", desc = "Thanks" }),
        ("InstantMessagePopup", "Hello"),
        (nameof(SelectBadgePopup), 7),
    ];

    async Task VisitQuests()
    {
        // Set in every round, whatever an earlier one left in the record.
        var quest = DataContainer.Data.quests[0].record;
        (quest.isClear, quest.isRecive) = (true, false);
        await Open(QuestPopupHandler.Name);
        await Visit(DataContainer.Data.quests[0].title, "OK");
    }

    /// <summary>Nothing is bought: that would end the ads.</summary>
    async Task VisitShop()
    {
        await Visit("coinBar");
        await Click("buy");
        await Visit("Cancel");
        await Click("Free coins");
        await Visit("Collect", "OK");
    }

    async Task FoundTeam()
    {
        await Visit("Team", "Search", "Create");
        await Type("Name your team", "Moss Marmots");
        await Click("found");
        // The popup that asks for a name comes only in some cases, so this waits for whichever
        // shows first. Waiting for the chat alone would time out behind that popup.
        await Until(static () => Sight.Shows("Write a message") || PopupManager.CurrentPopup is InputNamePopup);
        if (PopupManager.CurrentPopup is InputNamePopup)
            await Type("Type a name", "Ann");
        await Until(static () => Sight.Shows("Ann joined the guild!"));
        await Type("Write a message", "Hello");
        // "Hello" alone could still be the text in the input field; the prompt beside it tells
        // that the field is empty again.
        await Until(static () => Sight.Shows("Hello") && Sight.Shows("Write a message"));
        await Visit("icon_info", "Edit");
    }

    Task VisitRanking() => Visit("Ranking", "Teams", "Friends");

    async Task LeaveTeam()
    {
        // Visit looks after each click, so the second "Leave" is sought on the screen that the
        // first has led to.
        await Visit("Team", "icon_info", "Leave", "Leave");
        await Until(static () => !TeamDBController.Instance.HasTeam());
    }

    async Task OpenRarePopups()
    {
        DataContainer.Data.currentPackage = PackageShelves.Premium[0];
        foreach (var (name, parameter) in plainPopups.Select(static name => (name, (object)null!)).Concat(PopupsWithParameters))
        {
            await Open(name, parameter);
            PopupManager.CloseAll();
            // The next popup must not be shown while this one is still closing, or Look could
            // report the wrong name.
            await Until(static () => IsAtRest && PopupManager.CurrentPopup is null);
        }
    }

    /// <summary>
    /// Shows a popup without a click, then lets Look wait for rest and announce it through Arrived.
    /// </summary>
    Task Open(string popup, object? parameter = null)
    {
        PopupManager.Show(popup, parameter);
        return Look();
    }
}
