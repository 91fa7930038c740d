using Cellora.Quests;

namespace Cellora.Flow;

/// <summary>Tells the first visit of the title page, and the first after an update, from all others.</summary>
[Guarded]
static class TitleVisit
{
    // Present once the mode is no news to the player.
    public const string NewDailyKey = "NewDailyMode";
    public const string NewRotateKey = "NewRotateMode";

    const string Writer = "IntroSceneHandler.DoDataExchange.";

    static Data.Root Catalogue => DataContainer.Data;

    public static void Welcome()
    {
        if (Catalogue.tutorialdata.record.isFirst)
        {
            WelcomeNewcomer();
            return;
        }
        QuestReporter.Crown();
        if (Catalogue.options.record.currentVersion != Profile.CurrentVersion)
            TellOfUpdate();
        PastVersionNotices.ShowDataSyncNotice();
    }

    public static void MarkKnown(string modeKey)
    {
        if (!Preferences.Has(modeKey))
            Saved.Set(modeKey, "true");
    }

    static void WelcomeNewcomer()
    {
        PopupManager.Queue("TutorialPopup", true, static _ => MarkTaught());
        KeepVersion(isFirst: true, "1");
        MarkKnown(NewDailyKey);
        MarkKnown(NewRotateKey);
        PastVersionNotices.MarkDataSyncKnown();
    }

    /// <summary>Only now: whoever closes the game in the middle of the tutorial gets it again.</summary>
    static void MarkTaught() =>
        Catalogue.tutorialdata.SaveMarked(Writer + "tutorialData.isFirst", static shown => shown.isFirst = false);

    static void TellOfUpdate()
    {
        PopupManager.Queue("NoticePopup");
        KeepVersion(isFirst: false, "2");
        QuestReporter.Quest(); // the update may have brought quests that the player has long fulfilled
    }

    static void KeepVersion(bool isFirst, string step)
    {
        Catalogue.options.SaveMarked($"{Writer}options.currentversion{step}",
            static options => options.currentVersion = Profile.CurrentVersion);
        Catalogue.userdata.SaveMarked($"{Writer}userdata.isFirstVersion{step}", user => user.isFirstVersion = isFirst);
    }
}
