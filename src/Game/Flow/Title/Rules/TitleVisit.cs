using Cellora.Quests;

namespace Cellora.Flow;

/// <summary>Tells the first visit of the title page, and the first after an update, from all others.</summary>
[Guarded]
static class TitleVisit
{
    // Present once the mode is no news to the player.
    public const string NewDailyKey = "NewDailyMode";
    public const string NewRotateKey = "NewRotateMode";

    /// <summary>Present once the marks of what came before have gone. Games of 1.0.0 left them on all that was never opened.</summary>
    const string KnownCatalogueKey = "KnownCatalogue";

    const string Writer = "IntroSceneHandler.DoDataExchange.";

    static Data.Root Catalogue => DataContainer.Data;

    public static void Welcome()
    {
        if (Catalogue.tutorialdata.record.isFirst)
            WelcomeNewcomer();
        else
            WelcomeBack();
        if (!Preferences.Has(KnownCatalogueKey))
            MarkCatalogueKnown();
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

    static void WelcomeBack()
    {
        QuestReporter.Crown();
        if (Catalogue.options.record.currentVersion != Profile.CurrentVersion)
            TellOfUpdate();
        PastVersionNotices.ShowDataSyncNotice();
    }

    /// <summary>To a new player everything is new, so nothing is marked. Only what an update adds later will be.</summary>
    static void MarkCatalogueKnown() => Preferences.InOneSave(static () =>
    {
        foreach (var package in PackageShelves.Released.Where(static package => package.record.isNew))
            package.SaveMarked(Writer + "package.isNew", static record => record.isNew = false);
        foreach (var quest in QuestBook.Released.Where(static quest => quest.record.isNew))
            quest.SaveMarked(Writer + "quest.isNew", static record => record.isNew = false);
        MarkKnown(KnownCatalogueKey);
    });

    /// <summary>Only now: whoever closes the game in the middle of the tutorial gets it again.</summary>
    static void MarkTaught() =>
        Catalogue.tutorialdata.SaveMarked(Writer + "tutorialData.isFirst", static shown => shown.isFirst = false);

    static void TellOfUpdate()
    {
        var isOlderOne = Version.TryParse(Catalogue.options.record.currentVersion, out var last)
            && last > Version.Parse(Profile.CurrentVersion);
        if (!isOlderOne) // a player who goes back would read of a new version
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
