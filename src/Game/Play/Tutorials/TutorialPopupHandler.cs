/*
 * Leads the player through the steps of the tutorial: OnClearPopup raises page by one and SetView
 * shows what belongs to it. That call comes from the Play button, from a solved level after a
 * short wait, and from the callback of the praise popup. Entering saves the shared grid and hides
 * what lies behind; leaving puts both back, so the two methods have to stay mirror images.
 * Skipping closes at once, while the full course ends in Finish, which also reports to the quests.
 */
using Cellora.Quests;
using Cellora.Shop;

namespace Cellora.Play;

/// <summary>
/// Teaches the game with two small levels on a board of its own. Opened with true, it welcomes the player first.
/// </summary>
[Guarded]
sealed partial class TutorialPopupHandler : PopupHandler
{
    const float ClearSeconds = 1;
    const string TitlePath = "/3.GameScene/IntroScene";

    readonly Data.Level level1 = new() { width = 3, height = 2, blockcount = 1, level = [[1, 3, 4, 5]], index = [0] };

    /// <summary>
    /// Three blocks are listed but blockcount is 2, which is why the instruction says that not all
    /// are needed.
    /// </summary>
    readonly Data.Level level2 = new()
    {
        width = 3, height = 3, blockcount = 2, level = [[1, 3, 6, 7], [4, 5, 8], [0, 3]], index = [2, 1, 0],
    };

    readonly List<SceneObject> hiddenForTutorial = [];

    /// <summary>All boards share one grid, and a level may lie beneath this popup.</summary>
    (int Width, int Height, float SizeX, float SizeY) gridBefore;

    Step page;

    /// <summary>
    /// The order matters: OnClearPopup counts upwards, and the skip button shows for the steps
    /// before Praise.
    /// </summary>
    enum Step { Welcome, FirstLevel, SecondLevel, Praise, End }

    static Coordinate Grid => BlockCoordinate.coordinate;

    protected override void OnEnabled()
    {
        SubscribeUntilDisabled(() => BlockBannerAnchor.OnBannerChanged += Fit, () => BlockBannerAnchor.OnBannerChanged -= Fit);
        SubscribeUntilDisabled(Screen.Resized, _ => Fit());
    }

    public override void OnWillEnter(object? param)
    {
        puzzleCtrl.onPuzzleClear += OnClear;
        // Has to be read before SetView, because Teach overwrites the grid.
        gridBefore = (Grid.width, Grid.height, Grid.sizeX, Grid.sizeY);
        // Goes by the text of the parameter, so both true and "true" welcome the player. Null or
        // anything else starts at the first level.
        page = bool.TryParse(param?.ToString(), out var welcomes) && welcomes ? Step.Welcome : Step.FirstLevel;
        HideWhatLiesBehind();
        SetView();
    }

    public override void OnWillLeave()
    {
        puzzleCtrl.onPuzzleClear -= OnClear;
        // A solved level may still be waiting for its second, and the step would otherwise go on
        // after the popup has left.
        CancelLater(OnClearPopup);
        puzzleCtrl.RemoveBoard();
        page1.Active = false;
        (Grid.width, Grid.height, Grid.sizeX, Grid.sizeY) = gridBefore;
        ShowWhatLiesBehind();
    }

    public override void OnEscape() => OnClickSkip();

    void OnClickSkip()
    {
        // Escape comes here too. After a solved level the next step is already on its way, so
        // skipping is ignored until SetView lifts the curtain.
        if (curtain.Active)
            return;
        CustomJxSoundHelper.Play(SoundButton.ClickSound);
        BlockPopupTransition.PopupAnimation(Close);
    }

    void OnClear(float playTime, int moveCount)
    {
        curtain.Active = true;
        puzzleCtrl.ClearAnimation();
        Later(ClearSeconds, OnClearPopup);
    }

    void OnClearPopup()
    {
        page++;
        SetView();
    }

    void SetView()
    {
        (curtain.Active, page0.Active) = (false, page == Step.Welcome);
        page1.Active = page1Ui.Active = page is Step.FirstLevel or Step.SecondLevel;
        frame.Heading.Active = page1.Active;
        skip.Active = page < Step.Praise;
        switch (page)
        {
            case Step.FirstLevel:
                Teach(level1, "1 of 2", "Drag the block\nonto the board.");
                break;
            case Step.SecondLevel:
                Teach(level2, "2 of 2", "This is a tricky level.\nYou won't need all of the blocks!");
                break;
            case Step.Praise:
                // The callback moves on to Step.End.
                PopupManager.Show("TutorialClearPopup", null, _ => OnClearPopup());
                break;
            case Step.End:
                BlockPopupTransition.PopupAnimation(Finish);
                break;
        }
    }

    /// <summary>
    /// Relies on SetView having switched page1 on before, since Fit returns at once while it is
    /// off.
    /// </summary>
    void Teach(Data.Level level, string place, string instruction)
    {
        (frame.Caption, desc.Text) = (place, instruction);
        (Grid.width, Grid.height, Grid.sizeX, Grid.sizeY) = (level.width, level.height, CellWidth, CellHeight);
        puzzleCtrl.LoadLevel(level, _isTutorial: true, _isClearPosition: false, _isRotateMode: false, _isReply: false);
        Fit();
    }

    void Finish()
    {
        QuestReporter.Tutorial();
        Close();
    }

    /// <summary>Parts of the title page and of other popups, such as a coin counter, would lie above this one.</summary>
    void HideWhatLiesBehind()
    {
        var title = Scenes.At(TitlePath)?.Children.Where(static part => part.Name is "Form" or "Canvas") ?? [];
        // Takes only parts that are active now, so that ShowWhatLiesBehind doesn't reveal what was
        // hidden before.
        hiddenForTutorial.AddRange(title.Concat(Owner.Parent!.Children).Where(part => part.Active && part != Owner));
        hiddenForTutorial.ForEach(static part => part.Active = false);
    }

    void ShowWhatLiesBehind()
    {
        // Some parts may have been destroyed while the tutorial was open.
        hiddenForTutorial.FindAll(static part => IsAlive(part)).ForEach(static part => part.Active = true);
        hiddenForTutorial.Clear();
    }
}
