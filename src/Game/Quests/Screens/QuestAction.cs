using Cellora.Flow;
using Cellora.Leaderboard;
using Cellora.Play;

namespace Cellora.Quests;

/// <summary>Where a quest can be done, and the way there from the list.</summary>
/// <param name="text">As the catalogue has it.</param>
/// <param name="isDaily">The title page, where this leads, opens the daily puzzles at once.</param>
sealed class QuestAction(string text, bool isDaily = false)
{
    const string LevelPage = "LevelScene";
    const string PackagePage = "PackageScene";
    const string Tutorial = "TutorialPopup";

    readonly string[] parts = text.Split(',');

    delegate void ChangePage(string name, object? param = null);

    /// <summary>It leads into a package that the player may not enter yet.</summary>
    public bool IsLocked => Package is { } package
        && (package.isRotateMode && DataContainer.Data.userdata.record.isRotateLocked
            || !string.IsNullOrEmpty(package.unLockCondition) && package.record.isLocked);

    public Data.Package? Package => parts is ["Scene", LevelPage, var name, ..] ? QuestTarget.FindPackage(name.Trim()) : null;

    public static QuestAction? Of(Data.Quest quest) => string.IsNullOrEmpty(quest.action)
        ? null
        : new(quest.action, quest.successmethod is QuestMethod.FirstDaily or QuestMethod.DailyClear);

    /// <param name="returned">Called when a popup that was opened above the list has closed.</param>
    public void Go(Action returned)
    {
        switch (parts)
        {
            case ["Popup", Tutorial, ..]:
                BlockPopupTransition.PopupAnimation(() => PopupManager.Show(Tutorial, false, _ => returned()));
                break;
            case ["Popup", var popup, ..]:
                PopupManager.Show(popup, _ => returned());
                break;
            case ["Scene", var page, ..]:
                LeaveList(change => Open(page, change));
                break;
            case ["GooglePlay", ..]:
                LeaveList(OpenSignIn);
                break;
        }
    }

    /// <summary>A notice may have opened the list above a level.</summary>
    /// <param name="then">Gets the way to change the page.</param>
    static void LeaveList(Action<ChangePage> then) => PlaySceneHandler.LeaveUnlessPaid(
        () => BlockPopupTransition.PopupAnimation(() => CloseAllPopups(then).Forget()), PlayExitPopupHandler.ToQuest);

    /// <summary>
    /// The hexagon that has closed over the list opens on the new page. But a popup below, like the gift of a run, may change the
    /// page itself as it closes: that has to end first, and then the hexagon is open again.
    /// </summary>
    static async Task CloseAllPopups(Action<ChangePage> then)
    {
        ChangePage change = PageManager.ChangeImmediate;
        PopupManager.CloseAllImmediate();
        while (SceneBridge.IsChanging || PopupManager.IsChanging)
        {
            change = SceneBridge.ChangeTo;
            await Frames.Next();
            PopupManager.CloseAllImmediate();
        }
        then(change);
        await OfferDroppedGift();
    }

    /// <summary>The gift of a run that was still waiting behind the list has gone with the others.</summary>
    static async Task OfferDroppedGift()
    {
        await Frames.Until(static () => !SceneBridge.IsChanging);
        if (DailyReward.Owed is { } gift)
            PopupManager.Queue(DailyClearPopupHandler.Name, gift);
    }

    void Open(string page, ChangePage change)
    {
        if (page == LevelPage)
        {
            Debugger.Assert(Package is not null, "QuestPopupHandler action is invalid : " + text);
            DataContainer.Data.currentPackage = Package ?? DataContainer.Data.packages[0];
        }
        change(page, page switch
        {
            Director.TitlePage => isDaily,
            PackagePage => false, // the usual packages, not those that rotate
            SocialSceneHandler.PageName => SocialSceneHandler.Param.BILLBOARD,
            _ => null,
        });
    }

    /// <summary>One popup serves every kind of sign-in. It comes before those that the title page opens by itself.</summary>
    static void OpenSignIn(ChangePage change)
    {
        PopupManager.Show("DataSyncConnectPopup");
        change(Director.TitlePage);
    }
}
