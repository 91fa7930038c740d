/*
 * Plays the tutorial popup with its two boards, by solving them directly or by following the hand
 * that shows the moves. Most tests wait for the text "tricky level" before they touch the second
 * board, since the first clear has to end before it. The quest counts as done only after the
 * player has gone through to "Next" on the closing popup; skipping or closing the tutorial must
 * not earn it. Others open the tutorial above a running level and check that the level beneath is
 * unchanged.
 */
using System.Numerics;

namespace Cellora.Game.Tests;

public class TutorialTests : PlayTest
{
    const string Tutorial = "TutorialPopup";

    static bool IsQuestDone => Catalogue.quests.First(static quest => quest.successmethod == "tutorial").record.isClear;

    [Fact]
    public void A_new_player_is_welcomed_solves_two_levels_and_earns_the_quest()
    {
        PopupManager.Show(Tutorial, true);
        Click("Play");
        var board = Scenes.Find<PuzzleCtrl>()!;
        Assert.True(board.finger!.ActiveInTree);
        this.Solve(board);

        // Escape during the clear must not close the tutorial, or the second level would not
        // follow.
        PressEscape(); // not during a clear
        StepUntil(() => Sight.Shows("tricky level"));
        this.Solve(board);
        Await("TutorialClearPopup");
        Assert.False(IsQuestDone);
        Click("Next");

        StepUntil(() => Popup is null);
        Assert.True(IsQuestDone);
    }

    [Fact]
    public void News_that_come_in_at_the_last_moment_keep_nobody_in_the_tutorial()
    {
        var board = this.OpenTutorial();
        this.Solve(board);
        StepUntil(() => Sight.Shows("tricky level"));
        // Added after the first clear, so it runs for the second one only. The delay lets the news
        // come in just as the tutorial is about to end.
        board.onPuzzleClear += async (_, _) =>
        {
            await Frames.Delay(0.95f);
            PopupManager.Show("InstantMessagePopup", "news");
        };
        this.Solve(board);

        Click("Next");
        Click("OK");
        StepUntil(() => Popup is null);
        Assert.True(IsQuestDone);
    }

    /// <param name="width">Of the window.</param>
    /// <param name="height">Of the window.</param>
    /// <param name="decoyOn">The cell of the second board on which the player has laid the block that isn't needed.</param>
    [Theory]
    [InlineData(640, 1280, null)]
    [InlineData(640, 960, null)]
    [InlineData(1400, 900, null)]
    [InlineData(640, 1280, 1)]
    [InlineData(640, 960, 4)]
    [InlineData(1400, 900, 4)]
    public void Whoever_moves_exactly_as_the_hand_shows_solves_both_levels(int width, int height, int? decoyOn)
    {
        Screen.Resize(width, height);
        var board = this.OpenTutorial();
        FollowHand();
        StepUntil(() => Sight.Shows("tricky level"));
        // Block 2 is the decoy. When it lies in the way, the hand must first lead it off the
        // board, which takes one round more than the two of the plain solution.
        if (decoyOn is { } cell)
        {
            this.LayOn(board, 2, board.boardWidgets[cell].Owner);
            Assert.True(board.boxRootWidgets[2].isSet);
            FollowHand();
        }
        FollowHand();
        FollowHand();
        Await("TutorialClearPopup");

        void FollowHand()
        {
            // Records the whole way of the hand first and then repeats it with the pointer. The
            // hand must end inside the window, or the player couldn't follow it.
            var way = Finish(board.WatchHand());
            Assert.True(way[^1].Y > 0, "The hand ends below the window.");
            Input.Press(way[0]);
            // A frame passes before each move, so the game sees the drag point by point and not as
            // a jump.
            foreach (var point in way)
            {
                Step();
                Input.Move(point);
            }
            Input.Release(way[^1]);
            Pass(0.3f);
        }
    }

    [Fact]
    public void The_hand_stays_away_from_a_held_block_when_the_window_changes()
    {
        var board = this.OpenTutorial();
        this.Take(board, 0);
        Screen.Resize(960, 640);
        Pass(0.5f);
        // While a block is held the hand stays hidden, and the new layout must not bring it back.
        // It returns only after the release.
        Assert.False(board.finger!.Active);

        Input.Release(Vector2.One);
        Pass(0.5f);
        Assert.True(board.finger.Active);
    }

    [Fact]
    public void Skipping_earns_nothing_and_leaves_the_level_and_the_popup_beneath_as_they_were()
    {
        this.OpenLevel("Basic7", 11);
        this.Lay(Board, 0);
        PopupManager.Show("PlayExitPopup");
        Await("PlayExitPopup");
        // Taken with a block laid and the exit popup open, so that both lie beneath the tutorial.
        // The text of that popup must not show through while the tutorial is there.
        var before = Looks();

        this.Solve(this.OpenTutorial());
        Pass(1.2f);
        Assert.False(Sight.Shows("Leave this level?"));
        Click("Skip");
        // "Stay" belongs to the exit popup, which must be usable again after the skip.
        Click("Stay");
        AwaitBoard();

        Assert.Equal(before, Looks());
        Assert.False(IsQuestDone);
        this.Solve(Board);
        Await("ClearPopup");

        // Compares places and sizes of board and tray, the laid blocks and the picture of the
        // frame, as the tutorial has a board of its own that could disturb them.
        static (Rect, Rect, int, SpriteImage?) Looks() => (Board.BoardBounds(), Board.TrayBounds(), Board.RestCount(),
            Sprites.Find(((Sprite)Board.boardBg.Child("board_frame")!).Picture!));
    }

    [Fact]
    public void Opened_from_the_settings_it_stops_the_clock_and_fits_the_level_to_a_window_that_has_changed()
    {
        this.OpenTimeAttack();
        Click("settings");
        Click("Tutorial");
        Await(Tutorial);
        var spent = Page.TimeSpent;
        Screen.Resize(640, 960);
        Pass(1);
        // The level's board still exists beneath, so the tutorial's own has to be picked by
        // isTutorial.
        this.Solve(Scenes.FindAll<PuzzleCtrl>().Find(static board => board.isTutorial)!);
        StepUntil(() => Sight.Shows("tricky level"));
        Click("Skip");
        // Compared while the settings are still open, because the clock goes on as soon as they
        // close.
        Assert.Equal(spent, Page.TimeSpent);

        Await("SettingPopup");
        Click("close");
        AwaitBoard();
        // Solving works only if the level has been fitted to the window size that was set while it
        // was covered.
        this.Solve(Board);
        StepUntil(() => Sight.Shows("Normal"));
    }

    [Fact]
    public void The_first_rotate_level_shows_its_lesson_to_the_end_and_later_the_button_is_there_at_once()
    {
        Catalogue.tutorialdata.record.isFirstRotate = true;
        this.OpenLevel(isHard: false, isRotate: true);
        // After 1.5 seconds the first lesson is still running, so its button must be missing.
        // Opened again by rotateHelp, the popup shows it at once.
        Pass(1.5f);
        Assert.Equal(("RotateTutorialPopup", false), (Popup, Sight.Shows("OK")));
        Click("OK");

        Click("rotateHelp");
        Await("RotateTutorialPopup");
        Assert.True(Sight.Shows("OK"));
    }

    [Fact]
    public void Closed_from_outside_during_its_last_clear_it_praises_nobody()
    {
        var board = this.OpenTutorial();
        this.Solve(board);
        Pass(1.2f);
        this.Solve(board);
        // Closes the popup right after the last solve. Two more seconds leave time for a praise
        // that would wrongly follow the clear.
        PopupManager.Close(destroy: false);
        Pass(2);
        Assert.Null(Popup);
    }
}
