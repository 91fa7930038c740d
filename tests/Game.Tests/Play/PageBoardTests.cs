/*
 * Plays the board through the open page with simulated pointer input, then compares block places,
 * move counts and isSet. The usual path is to open a level, wait for the board, make a gesture and
 * let some time pass before checking. Click and Drag take window points, so positions of cells go
 * through PlayHarness.OnScreen first. Window points grow upwards, which matters wherever a test
 * aims at the upper edge of the tray or sinks below the board.
 */
using System.Numerics;

namespace Cellora.Game.Tests;

/// <summary>What the board promises on its own also holds between the page's cameras, locks and tools.</summary>
public sealed class PageBoardTests : PlayTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_click_on_a_laid_block_is_no_move_and_an_alert_keeps_the_hand_off(bool isRotate)
    {
        this.OpenLevel(isHard: false, isRotate);
        AwaitBoard();
        this.Lay(Board, 0);
        Pass(0.5f);
        var block = Board.boxRootWidgets[0];
        // One snapshot serves both halves of the test: neither the click on the laid block nor the
        // attempt under the alert may change place, moves or rest.
        var laid = (block.place, Board.MoveCount, Board.RestCount());
        Assert.True(block.isSet);

        Click(PlayHarness.OnScreen(Board, block.boxWidgets[0].Owner));
        Pass(0.5f);
        Assert.Equal(laid, (block.place, Board.MoveCount, Board.RestCount()));

        // The alert is not awaited, since nobody answers it here: it has to be still open when the
        // next move is tried.
        Alerts.Show("Look", "Something has happened.").Forget();
        Step();
        this.WasteMove(Board, piece: 1);
        Assert.Equal(laid, (block.place, Board.MoveCount, Board.RestCount()));
    }

    [Fact]
    public void What_lies_above_the_board_keeps_the_hand_off_the_block_beneath()
    {
        this.Lay(this.OpenLevel().Board, 0);
        Pass(0.5f);
        // The element fills the window and stays there for the whole test. Only CatchesPointer
        // changes, so the same gesture fails first and then lifts the block.
        var notice = new Element { Anchor = Anchor.Fill, CatchesPointer = true };
        Scenes.Keep(new Canvas { notice });
        this.WasteMove(Board);
        Assert.True(Board.boxRootWidgets[0].isSet);

        notice.CatchesPointer = false; // like a message that only tells something
        this.WasteMove(Board);
        Assert.False(Board.boxRootWidgets[0].isSet);
    }

    [Theory]
    [InlineData("notice")]
    [InlineData("icon_hint")]
    [InlineData("Free")]
    public void A_press_on_what_lies_above_the_board_moves_no_block_that_was_let_go_during_a_lock(string above)
    {
        this.LoadVideo();
        this.OpenLevel();
        this.GetStuck(Board); // and is offered a hint
        Scenes.Keep(new Canvas { new Element("notice") { Size = new(100), CatchesPointer = true } });
        Pass(1);
        var (place, moves) = (Sight.PointOf(above), Board.MoveCount);
        this.Take(Board, 0);
        // The button is released while the lock is held, and the step inside lets the game run
        // once before the lock ends. If the board still held the block afterwards, the drag below
        // would carry it along and change the count or the place.
        using (new ScreenLock())
        {
            Input.Release(Input.Pointer);
            Step();
        }
        Drag(place, Vector2.One);
        Pass(0.5f);
        Assert.Equal((moves, false), (Board.MoveCount, Board.boxRootWidgets[0].isSet));
    }

    [Fact]
    public void The_second_half_of_a_double_click_turns_no_block_that_the_first_has_uncovered()
    {
        this.OpenLevel(isHard: false, isRotate: true);
        AwaitBoard();
        var block = Board.boxRootWidgets[0];
        var place = Board.GripOf(block);
        var cover = new Canvas();
        // The cover destroys itself on the first click, so the second one, 0.2 seconds later,
        // falls on the bare block.
        cover.Add(new Button { Anchor = Anchor.Fill, Clicked = cover.Destroy });
        Scenes.Add(cover);
        var before = block.turns;

        Click(place);
        Pass(0.2f);
        Click(place);
        Assert.Equal(before, block.turns);
        Pass(0.5f);
        for (var click = 1; click <= 3; click++)
        {
            Click(place);
            // Compared modulo 6, so the check holds whether turns runs on or wraps: from 5, one
            // click gives 0 either way.
            Assert.Equal((before + click) % 6, block.turns % 6);
        }
    }

    /// <param name="width">Of the window.</param>
    /// <param name="height">Of the window.</param>
    /// <param name="package">None for the tutorial.</param>
    /// <param name="piece">The tray lies close to its place.</param>
    [Theory]
    [InlineData(640, 1280, "Basic5", 2)]
    [InlineData(1280, 720, "Basic4", 0)]
    [InlineData(1280, 720, null, 1)]
    public void A_laid_block_that_is_dragged_back_to_its_slot_stays_there(int width, int height, string? package, int piece)
    {
        Screen.Resize(width, height);
        var board = package is null ? this.OpenTutorial() : this.OpenLevel(package).Board;
        Pass(0.5f);
        // The tutorial starts with another board state, so it is solved once and followed up to
        // its "tricky level" before a block is laid.
        if (package is null)
        {
            this.Solve(board);
            StepUntil(() => Sight.Shows("tricky level"));
        }
        this.Lay(board, piece);
        Pass(0.5f);
        var block = board.boxRootWidgets[piece];
        Assert.True(block.isSet);

        var slot = board.boxInitRootWidgets[piece].boxWidgets.Select(cell => PlayHarness.OnScreen(board, cell.Owner));
        // The block is dropped on the highest cell of its slot, the point of the tray where a drop
        // is most easily taken for one on the board.
        Drag(PlayHarness.OnScreen(board, block.boxWidgets[0].Owner), slot.MaxBy(static cell => cell.Y));
        Assert.False(block.isSet);
    }

    [Fact]
    public void The_tray_of_a_wide_window_is_home_up_to_its_corners()
    {
        Screen.Resize(1600, 900);
        this.OpenLevel("MasterJ", 13);
        AwaitBoard();
        this.Lay(Board, 0);
        Pass(0.5f);
        var block = Board.boxRootWidgets[0];
        Assert.True(block.isSet);

        var tray = Scenes.FindAll<Panel>().Find(static panel => panel.Name == "tray")!;
        // Aims just inside the corner with the greatest coordinates: at a height of 900 the point
        // lies 22.5 pixels from both edges.
        Drag(PlayHarness.OnScreen(Board, block.boxWidgets[0].Owner), tray.ToScreen(tray.Rect.Max) - new Vector2(Screen.Height / 40f));
        Assert.False(block.isSet);
    }

    [Fact]
    public void A_hand_that_sinks_into_the_tray_a_little_still_lays_the_lowest_block()
    {
        Screen.Resize(372, 648);
        this.OpenLevel("Basic2", 11);
        AwaitBoard();
        // Picks the outline that has the lowest cell of all. Its rootIndex leads to the block that
        // belongs there, as the two lists need not share an order.
        var lowest = Board.boxHintRootWidgets.MinBy(static outline => outline.boxWidgets.Min(static cell => cell.Owner.WorldPosition.Y))!;
        var block = Board.boxRootWidgets[lowest.rootIndex];
        this.Take(Board, lowest.rootIndex);
        // Moves the pointer by the distance between outline and block, not onto the outline, so
        // the block fits wherever the hand has gripped it.
        Input.Move(Input.Pointer + PlayHarness.OnScreen(Board, lowest.Owner) - PlayHarness.OnScreen(Board, block.Owner));
        Step();
        Input.Move(Input.Pointer - new Vector2(0, Screen.Height / 25f));
        Step();
        // Makes sure the case is really reached: after sinking by 648 / 25, about 26 pixels, the
        // pointer must be below topPosition, or the release would prove nothing.
        Assert.True(Input.Pointer.Y < PlayHarness.OnScreen(Board, Board.topPosition).Y);
        Input.Release(Input.Pointer);
        Step();
        Assert.Equal(lowest.points[0], block.place);
    }

    [Theory]
    [InlineData("Novice", 0)]
    [InlineData("Novice", 9)] // with decoys
    [InlineData("RotateA", 0)]
    public void A_level_that_opens_solved_survives_a_new_window_and_can_be_cleared_again(string package, int level)
    {
        // Must be set before the level is opened, because the record decides that it opens solved.
        PlayHarness.Package(package).levels[level].record.isClear = true;
        this.OpenLevel(package, level);
        AwaitBoard();
        Screen.Resize(1400, 900);
        Pass(0.5f);
        Assert.True(Board.IsCleared());

        var clears = 0;
        // Subscribed only after the solved opening and the resize, so the count covers just the
        // solving after the reset.
        Board.onPuzzleClear += (_, _) => clears++;
        Click("reset");
        Pass(0.5f);
        Assert.Equal(0, Board.RestCount());
        this.Solve(Board);
        this.WasteMove(Board); // nothing can be lifted while it celebrates
        Assert.Equal(1, clears);
        Assert.True(Board.IsCleared());
    }
}
