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
                LeaveList(() => Open(page));
                break;
            case ["GooglePlay", ..]:
                LeaveList(OpenSignIn);
                break;
        }
    }

    /// <summary>A notice may have opened the list above a level.</summary>
    static void LeaveList(Action then) => PlaySceneHandler.LeaveUnlessPaid(
        () => BlockPopupTransition.PopupAnimation(() => CloseAllPopups(then).Forget()), PlayExitPopupHandler.ToQuest);

    /// <summary>
    /// One below the list, like the gift of a run, may change the page as it closes, and another may be on its way in: that has to
    /// end first.
    /// </summary>
    static async Task CloseAllPopups(Action then)
    {
        PopupManager.CloseAllImmediate();
        while (SceneBridge.IsChanging || PopupManager.IsChanging)
        {
            await Frames.Next();
            PopupManager.CloseAllImmediate();
        }
        then();
        await OfferDroppedGift();
    }

    /// <summary>The gift of a run that was still waiting behind the list has gone with the others.</summary>
    static async Task OfferDroppedGift()
    {
        await SceneBridge.Arrival();
        if (DailyReward.Owed is { } gift)
            PopupManager.Queue(DailyClearPopupHandler.Name, gift);
    }

    void Open(string page)
    {
        if (page == LevelPage)
        {
            Debugger.Assert(Package is not null, "QuestPopupHandler action is invalid : " + text);
            DataContainer.Data.currentPackage = Package ?? DataContainer.Data.packages[0];
        }
        ChangeTo(page, page switch
        {
            Director.TitlePage => isDaily,
            PackagePage => false, // the usual packages, not those that rotate
            SocialSceneHandler.PageName => SocialSceneHandler.Param.BILLBOARD,
            _ => null,
        });
    }

    /// <summary>One popup serves every kind of sign-in. It comes before those that the title page opens by itself.</summary>
    static void OpenSignIn()
    {
        PopupManager.Show("DataSyncConnectPopup");
        ChangeTo(Director.TitlePage);
    }

    /// <summary>The hexagon that has closed over the list opens on the new page, unless that had to wait.</summary>
    static void ChangeTo(string page, object? param = null)
    {
        if (BlockPopupTransition.IsClosed)
            PageManager.ChangeImmediate(page, param);
        else
            SceneBridge.ChangeTo(page, param);
    }
}
