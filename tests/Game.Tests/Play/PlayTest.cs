/*
 * Gives the play tests a started game, short ways to page, board and wallet, and waits that step
 * the game until a popup, page or board is ready. StartForPlay runs in the base constructor, so
 * derived constructors and tests find the game running. UseBlankNeighbours replaces other screens
 * by blanks that store what they were opened with, which Parameter and RewardZone then read.
 */
using Cellora.Ads;
using Cellora.Flow;
using Cellora.Play;
using Cellora.Quests;
using Cellora.Store;

namespace Cellora.Game.Tests;

/// <summary>The play page in a booted game.</summary>
public abstract class PlayTest : GameTest
{
    protected PlayTest() => this.StartForPlay();

    /// <summary>
    /// Looked up anew at each use. The mark only quiets the null check, so Board throws if there is
    /// no page instance.
    /// </summary>
    private protected static PlaySceneHandler Page => PlaySceneHandler.Instance!;

    private protected static PuzzleCtrl Board => Page.Board;

    private protected static Data.Root Catalogue => DataContainer.Data;

    protected static string? Popup => PopupManager.CurrentPopup?.GetName();

    protected static string? PageName => SceneBridge.CurrentSceneName();

    protected static int Coins
    {
        get => Wallet.GetItemCount(ItemIds.Coin);
        // Spends the difference: with 100 in hand, setting 25 uses 75. A higher value than the
        // present one passes a negative amount.
        set => Wallet.Use(ItemIds.Coin, Coins - value, "test");
    }

    /// <summary>Waits for a popup, and until it takes clicks.</summary>
    protected void Await(string popup) => StepUntil(() => Popup == popup && !PopupManager.IsChanging, what: popup);

    /// <summary>Solves the level and clicks the praise to its end.</summary>
    protected void ClearUntil(string popup)
    {
        this.Solve(Board);
        Await(popup);
        Click(Screen.Size * 0.99f);
    }

    /// <summary>The screens of other folders are blank, so that a test sees only where the page has gone.</summary>
    protected static void UseBlankNeighbours()
    {
        // The blanks are registered under the names the game navigates by, so this has to run
        // before a test leaves the page.
        foreach (var name in (string[])["IntroScene", "LevelScene", "PackageScene"])
            PageManager.Add(name, Built(new BlankPage(), name, ScreenRoots.Pages));
        string[] popups =
            ["Store", "Setting", "DailyClear", "Review", "DataSyncConnect", "BundleBuy", "ConnectFail", "RotateTutorial"];
        foreach (var name in popups)
            PopupManager.Add(name + "Popup", Built(new BlankPopup(), name + "Popup", ScreenRoots.Popups));
    }

    /// <summary>What the blank screen in front was opened with.</summary>
    protected static object? Parameter =>
        (PopupManager.CurrentPopup as BlankPopup)?.Parameter ?? (PageManager.CurrentPage as BlankPage)?.Parameter;

    /// <summary>
    /// Null unless the blank screen was opened with a DailyReward.
    /// </summary>
    private protected static DailyClearPopupHandler.Zone? RewardZone => (Parameter as DailyReward)?.Zone;

    protected void CloseBlank(string popup)
    {
        Await(popup);
        // Works for the blank popups because their OnEscape closes them.
        PressEscape();
    }

    protected void AwaitPage(string page) => StepUntil(() => PageName == page && !SceneBridge.IsChanging, what: page);

    protected void AwaitBoard() => StepUntil(() => Page.IsPlayerAtBoard);

    protected void WatchVideo(bool toItsEnd = true)
    {
        StepUntil(static () => Director.ShownVideoAd);
        // Waits a little longer than the video runs, so that "Collect" can be clicked, or just 1
        // second to leave early.
        Pass(toItsEnd ? PracticeAds.VideoSeconds + 0.2f : 1);
        Click(toItsEnd ? "Collect" : "Leave without it");
        Pass(1);
    }

    static T Built<T>(T screen, string name, SceneObject parent) where T : ScreenHandler
    {
        var root = screen.Build(name);
        // Made inactive before it joins the tree, so a blank screen does not show until it is
        // opened.
        root.Active = false;
        parent.Add(root);
        return screen;
    }

    sealed class BlankPage : PageHandler
    {
        public object? Parameter { get; private set; }

        public override void OnWillEnter(object? param) => Parameter = param;

        protected override SceneObject Layout() => new Element();
    }

    sealed class BlankPopup : PopupHandler
    {
        public object? Parameter { get; private set; }

        public override void OnWillEnter(object? param) => Parameter = param;

        public override void OnEscape() => Close();

        protected override SceneObject Layout() => new PopupFrame("Blank") { Closed = Close };
    }
}
