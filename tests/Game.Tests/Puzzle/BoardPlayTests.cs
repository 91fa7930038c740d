/*
 * Plays the puzzle board through simulated pointer and keyboard input and checks whether a press
 * becomes a turn, a move, a throw home or nothing. A test loads a level drawn in letters, presses
 * on a block, moves the pointer, lets frames pass with Step, and releases. It then reads the held
 * block, the place and turns of the blocks, and MoveCount. LoadTurning makes levels whose blocks
 * can be turned, and PutUnder shifts a waiting block together with its slot, so that it comes home
 * to the new place.
 */
using System.Numerics;

namespace Cellora.Game.Tests;

public sealed class BoardPlayTests : BoardTest
{
    static readonly string[] small =
    [
        "AAB",
        "ABB",
        "CCC",
    ];

    [Fact]
    public void Solves_a_level()
    {
        List<string> events = [];
        Board.onChangeBoard += () => events.Add("change");
        Board.onPuzzleClear += (_, moves) => events.Add($"clear {moves}");
        Board.onMouseCount += (moves, exact) => events.Add($"move {moves} {exact}");
        Load(Draw(small));
        for (var piece = 0; piece < 3; piece++)
            Drag(piece, Board.boxHintRootWidgets[piece].points[0]);

        // For the last block the clear is raised between the change and the move, so a handler of
        // onPuzzleClear already gets the count 3 before onMouseCount reports it.
        Assert.Equal(["change", "move 1 True", "change", "move 2 True", "change", "clear 3", "move 3 True"], events);
        Assert.True(Board.IsCleared());
    }

    [Fact]
    public void A_level_has_its_colours_from_its_number()
    {
        var level = Draw(["ABC", "DEF"]);
        level.num = 7;
        Load(level);
        Assert.Equal([2, 5, 3, 0, 1, 4], Board.boxRootWidgets.Select(static block => block.colorIndex));
    }

    [Fact]
    public void A_removed_board_shows_nothing_until_the_next_level()
    {
        Load(Draw(small));
        var shown = Shown();
        Board.RemoveBoard();
        Step();
        Assert.Equal(0, Shown());
        Load(Draw(small));
        Assert.Equal(shown, Shown());

        int Shown() => Board.Owner.FindAllBelow<Sprite>().Count(static sprite => sprite.ActiveInTree);
    }

    /// <summary>
    /// Row 0 is on the board and row -9 far below it. The failed drop has another sound but counts
    /// as well, both in the event and in the player's stored record.
    /// </summary>
    [Theory, InlineData(0, "se_blockdown"), InlineData(-9, "se_blockwrong")]
    public void Every_drop_is_heard_and_counts_as_a_move(int row, string sound)
    {
        var moves = 0;
        BoardEvents.Moved += () => moves++;
        Load(Draw(small));
        Take(2);
        Assert.True(CustomJxSoundHelper.IsPlaying("se_blockup"));
        MoveTo(new(0, row));
        Input.Release(Input.Pointer);
        Step();
        Assert.True(CustomJxSoundHelper.IsPlaying(sound));
        Assert.Equal((1, 1), (moves, DataContainer.Data.userdata.record.allMoveCount));
    }

    [Fact]
    public void A_turned_block_stays_between_the_edges_of_the_tray()
    {
        var level = Draw(["AAAAA"]);
        (level.isRotate, level.rotateIndex) = (true, [0]);
        Load(level);
        // The tray gets 5 units above the middle but 1 below, so a block that turns about its
        // middle may need shifting up. Six taps go through a full circle, and 0.001 allows for
        // rounding.
        var middle = Board.TrayBounds().Center.Y;
        (Board.topPosition.Y, Board.bottomPosition.Y) = (middle + 5, middle - 1);
        Board.ReanchorTrayBlocks();
        for (var tap = 0; tap < 6; tap++)
        {
            Tap(0);
            Assert.True(Board.TrayBounds().Bottom > Board.bottomPosition.Y - 0.001f);
        }
    }

    [Fact]
    public void A_block_lands_up_to_two_cells_off_and_flies_home_beyond()
    {
        Load(Draw(small));
        // The block hangs over its place first and is then led off it. Two cells below it still
        // lands there; three below it flies home, which counts as a move too, hence 2 at the end.
        var place = Board.boxHintRootWidgets[2].points[0];
        Take(2);
        MoveTo(place);
        MoveTo(new(place.X, place.Y - 2));
        Drop();
        Assert.Equal(place, Board.boxRootWidgets[2].place);

        Take(2);
        MoveTo(place);
        Assert.Equal(0, Board.RestCount()); // what is lifted covers nothing
        MoveTo(new(place.X, place.Y - 3));
        Drop();
        Assert.Null(Board.boxRootWidgets[2].place);
        Assert.Equal(Flat(Board.boxInitRootWidgets[2].Owner.Position), Flat(Board.boxRootWidgets[2].Owner.Position));
        Assert.Equal(2, Board.MoveCount);
    }

    [Fact]
    public void A_block_lands_where_the_hand_is_even_when_it_moves_and_lets_go_within_a_frame()
    {
        Load(Draw(small));
        var outlines = Board.boxHintRootWidgets;
        Take(0);
        MoveTo(outlines[0].points[0]);
        // The release comes back here in one go from far below, with no frame between. The board
        // has to use the position of the release, since the last one seen in a frame would throw
        // the block home.
        var there = Input.Pointer;
        MoveTo(new(0, -9));
        Input.Release(there);
        Step();
        Assert.Equal(outlines[0].points[0], Board.boxRootWidgets[0].place);
    }

    /// <param name="height">Of the window: in a small one a hand shakes as far.</param>
    /// <param name="density">Pixels for each point of the system.</param>
    /// <param name="slip">In pixels.</param>
    /// <param name="seconds">From the press to the release: a hurried hand slips farther.</param>
    /// <param name="isClick">Or else a throw or a move.</param>
    [Theory]
    [InlineData(960, 1, 1, 0.3f, true), InlineData(648, 1, 8, 0.3f, true), InlineData(960, 2, 16, 0.3f, true)]
    [InlineData(648, 1, 12, 0.1f, true), InlineData(648, 1, 12, 0.3f, false), InlineData(648, 1, 20, 0.1f, false)]
    public void A_click_leaves_a_laid_block_where_it_is_and_is_no_move(int height, float density, int slip, float seconds, bool isClick)
    {
        // The limit depends on pixel density and time: 16 pixels at density 2 are 8 points and
        // still a click. At density 1, 12 pixels are a click within 0.1 seconds but not within
        // 0.3, and 20 are too far even at 0.1.
        Screen.Resize(height * 2 / 3, height, density);
        Load(Draw(small));
        var place = Board.boxHintRootWidgets[2].points[0];
        Drag(2, place);
        var seen = Board.boxRootWidgets[2].Owner.WorldPosition;
        Take(2);
        Input.Move(Input.Pointer + new Vector2(slip, 0));
        Step(seconds);
        Drop();
        var block = Board.boxRootWidgets[2];
        // The 1 is the move of the first Drag. A click must keep place, position and count
        // together; otherwise at least one of them has to differ.
        Assert.Equal(isClick, (place, seen, 1) == (block.place, block.Owner.WorldPosition, Board.MoveCount));
    }

    [Fact]
    public void A_click_lays_no_waiting_block_that_hangs_over_free_cells_and_is_no_move()
    {
        Load(Draw(["BBBBBBBBB", "BBBBABBBB", "BBBBBBBBB"]));
        // Lays the board behind the tray, so that the waiting block hangs over free cells without
        // being moved and a mere click could lay it.
        Board.Owner.Y = Board.initPoint.WorldPosition.Y;
        Board.ReanchorTrayBlocks();
        var block = Board.boxRootWidgets[0];
        Take(0);
        Step(0.2f);
        var inHand = OnScreen(block.Owner);
        Input.Move(Input.Pointer + new Vector2(1, 1));
        Step();
        Assert.Equal(1, OnScreen(block.Owner).X - inHand.X, 0.01f); // it follows at once, though this may still be a click
        Assert.False(Board.boxShadowRootWidgets[0].Owner.Active);
        Drop();
        Assert.Equal((null, true, 0), (block.place, block.isPermitClick, Board.MoveCount));
        Assert.Equal(Flat(Board.boxInitRootWidgets[0].Owner.Position), Flat(block.Owner.Position));

        Take(0);
        // A fiftieth of the height is beyond a click, so the same kind of drop now lays the block,
        // which proves that the cells under it were free before.
        Input.Move(Input.Pointer + new Vector2(0, Screen.Height / 50f));
        Step();
        Drop();
        Assert.NotNull(block.place); // it did hang there
    }

    [Theory, InlineData(false), InlineData(true)]
    public void While_it_celebrates_the_board_takes_no_touch_but_can_be_reset_or_removed(bool isRemoved)
    {
        Board.onPuzzleClear += (_, _) => Board.ClearAnimation();
        Load(Draw(small));
        Drag(0, Board.boxHintRootWidgets[0].points[0]);
        Drag(1, Board.boxHintRootWidgets[1].points[0]);
        Take(2);
        MoveTo(Board.boxHintRootWidgets[2].points[0]);
        Input.Release(Input.Pointer);
        Step();
        Take(0);
        Input.Move(default);
        Step();
        Assert.True(Held is null && Board.IsCleared());
        Input.Release(Input.Pointer);

        Action end = isRemoved ? Board.RemoveBoard : Board.UseReply;
        end();
        // Gives an animation that went on in spite of the reset or removal time to log an error or
        // leave cells hidden, as a finished celebration does.
        for (var frame = 0; frame < 60; frame++)
            Step();
        Assert.DoesNotContain(Console, static line => line.Kind != LogKind.Info);
        Assert.All(Board.boxRootWidgets.SelectMany(static block => block.boxWidgets), static cell => Assert.True(cell.Owner.Active));
    }

    [Fact]
    public void A_block_that_flies_home_is_taken_in_its_slot_only_and_guards_no_other()
    {
        Load(Draw(small));
        // The slot is read while the block waits in it. In flight, a press on the block itself
        // takes nothing, whereas one on the slot takes it; during its second flight a press on
        // block 1 must not be swallowed.
        var slot = OnScreen(Board.boxRootWidgets[0].boxWidgets[0].Owner);
        Take(0);
        Throw();
        Take(0);
        Assert.Null(Held);
        Input.Release(Input.Pointer);
        Input.Press(slot);
        Step();
        Assert.Equal(Board.boxRootWidgets[0], Held);
        MoveTo(Board.boxHintRootWidgets[0].points[0]);
        Drop();
        Take(0); // from the board, as any other
        Throw();
        Take(1);
        Assert.Equal(Board.boxRootWidgets[1], Held);

        void Throw()
        {
            MoveTo(new(0, -9));
            Input.Release(Input.Pointer);
            Step();
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void After_a_clear_the_next_level_looks_like_new(bool isCalm)
    {
        // With and without reduced motion the clear has to end with hidden blocks, and the next
        // level has to restore visibility, opacity and shadow height as they were.
        Device.PrefersLessMotion = isCalm;
        Load(Draw(small));
        var waiting = Looks();
        for (var piece = 0; piece < 3; piece++)
            Drag(piece, Board.boxHintRootWidgets[piece].points[0]);
        Board.ClearAnimation();
        for (var frame = 0; frame < 60; frame++)
            Step();
        Assert.All(Board.boxRootWidgets, static block => Assert.False(block.boxWidgets[0].Owner.ActiveInTree));
        Load(Draw(small));
        Assert.Equal(waiting, Looks());
        Assert.DoesNotContain(Scenes.FindAll<BoxWidgetHandler>(), static cell => cell.isClear); // nothing still falls over it

        (bool, float, float)[] Looks() =>
            [.. Board.boxRootWidgets.Select(static block => (block.boxWidgets[0].Owner.ActiveInTree, block.Owner.Opacity, block.boxWidgets[0].shadow.Y))];
    }

    [Fact]
    public void A_tap_turns_a_waiting_block_and_a_drag_takes_it()
    {
        var level = Draw(["AB", "AB"]);
        (level.isRotate, level.rotateIndex) = (true, [1, 3]);
        Load(level);
        var block = Board.boxRootWidgets[0];
        var start = block.points.ToArray();
        // A tap turns by a sixth of a circle, so of these six just the last brings the points back
        // to the start. The points of the slot must turn along with those of the block.
        for (var tap = 1; tap <= 6; tap++)
        {
            Take(0, isFinger: true);
            Input.Move(Input.Pointer + new Vector2(0, Screen.Height / 50f)); // it is never quite still
            Step();
            Drop();
            Assert.Equal(tap == 6, start.SequenceEqual(block.points));
            Assert.Equal(Board.boxInitRootWidgets[0].points, block.points);
        }
        Assert.Equal(0, Board.MoveCount);

        // Dealt with 1 turn and back there after six taps, the block needs five more to reach six
        // and fit its outline.
        for (var tap = 0; tap < 5; tap++)
            Tap(0);
        Drag(0, Board.boxHintRootWidgets[0].points[0]);
        Assert.True(block.isSet);
        Board.UseReply();
        Step();
        Assert.Equal(start, block.points);
        Assert.Equal(1, Board.MoveCount); // a reset forgives no move
    }

    [Fact]
    public void A_mouse_takes_a_block_that_may_be_turned_after_a_short_way()
    {
        LoadTurning("AB", "AB");
        Take(0);
        // Half a percent of the height may still become a click; a second such way makes one
        // percent, and the mouse has the block.
        Input.Move(Input.Pointer + new Vector2(0, Screen.Height / 200f));
        Step();
        Assert.Null(Held);
        Input.Move(Input.Pointer + new Vector2(0, Screen.Height / 200f));
        Step();
        Assert.Equal(Board.boxRootWidgets[0], Held);
    }

    /// <param name="seconds">From the press to the release.</param>
    /// <param name="way">As a part of the window's height.</param>
    /// <param name="isTap">Or else it was a drag that has laid nothing.</param>
    [Theory, InlineData(0.1f, 0.05f, true), InlineData(0.3f, 0.05f, false), InlineData(0.1f, 0.06f, false)]
    public void Whoever_lets_go_soon_and_near_by_has_turned_the_block(float seconds, float way, bool isTap)
    {
        LoadTurning("AB", "AB");
        var (block, slot) = (Board.boxRootWidgets[0], Board.boxInitRootWidgets[0]);
        Take(0);
        Input.Move(Input.Pointer - new Vector2(0, Screen.Height * way));
        // The block is in the hand in each of the three cases, so being held does not settle it:
        // time and way are judged at the release. 0.1 seconds and 5 percent of the height make a
        // turn; 0.3 seconds or 6 percent make a move that has laid nothing.
        Step(seconds);
        Assert.Equal(block, Held);
        Drop();
        Assert.Equal((isTap ? 1 : 0, isTap ? 0 : 1), (block.turns, Board.MoveCount));
        Assert.Equal((Flat(slot.Owner.WorldPosition), slot.Owner.WorldScale), (Flat(block.Owner.WorldPosition), block.Owner.WorldScale));
    }

    [Fact]
    public void A_quick_hand_lays_a_block_that_can_be_turned_a_short_way_off()
    {
        LoadTurning("BBBBBBBBB", "BBBBABBBB", "BBBBBBBBB");
        // With the board behind the tray, a short quick drag ends over free cells. Elsewhere it
        // would be short enough for a turn, but a block that finds a place is laid, so turns stays
        // 0.
        Board.Owner.Y = Board.initPoint.WorldPosition.Y;
        Board.ReanchorTrayBlocks();
        Take(0);
        Input.Move(Input.Pointer + new Vector2(0, Screen.Height / 50f));
        Step();
        Drop();
        Assert.Equal((true, 0), (Board.boxRootWidgets[0].isSet, Board.boxRootWidgets[0].turns));
    }

    [Fact]
    public void Fingers_that_come_down_near_by_turn_a_block_on_too_but_not_from_outside_the_tray()
    {
        LoadTurning("AAAAA");
        var place = OnScreen(Board.boxRootWidgets[0].boxWidgets[0].Owner);
        for (var tap = 1; tap <= 5; tap++)
            Assert.Equal(tap, TurnsAfter(tap));
        // Leaves the tray without height, so the sixth press lies outside it and must not go on
        // with the block, though it is as near as those before.
        Board.bottomPosition.Y = Board.topPosition.Y;
        Assert.Equal(5, TurnsAfter(6));

        int TurnsAfter(int tap)
        {
            Input.Press(place + new Vector2(tap % 2 * Screen.Height / 50f, 0), isFinger: true);
            Step();
            Input.Move(Input.Pointer + new Vector2(0, Screen.Height / 50f)); // it is never quite still
            Step();
            Drop();
            return Board.boxRootWidgets[0].turns;
        }
    }

    [Fact]
    public void Clicks_turn_a_block_on_until_the_pointer_leaves_the_place_even_if_the_block_has()
    {
        LoadTurning("AAAAA");
        var block = Board.boxRootWidgets[0];
        var start = block.points.ToArray();
        var place = OnScreen(block.boxWidgets[0].Owner);
        for (var click = 1; click <= 6; click++)
        {
            Click(place + new Vector2(click % 2, 0));
            Assert.Equal(click == 6, start.SequenceEqual(block.points));
        }

        // This is turn seven, and the quick one below is the eighth, which still counts because
        // press and release came before the pointer left. Afterwards the place means what lies
        // there, and the block, two turns past the full circle, is no longer under it.
        Click(place);
        var turned = block.points.ToArray();
        Input.Press(place);
        Input.Release(place);
        Input.Move(place + new Vector2(Screen.Height / 10f)); // a quick hand is gone within the same frame
        Step();
        Assert.NotEqual(turned, block.points);

        turned = block.points.ToArray();
        Click(place);
        Assert.Equal(turned, block.points);
    }

    /// <param name="isDrag">Or else a click.</param>
    /// <param name="isFinger">Or else a mouse.</param>
    /// <param name="way">In pixels, from the first click to the next.</param>
    [Theory, InlineData(true, false, 0), InlineData(false, false, 0), InlineData(false, true, 0), InlineData(false, false, 12)]
    public void Where_another_block_lies_clicks_go_on_with_the_first_but_whoever_drags_moves_or_has_a_finger_means_what_one_sees(
        bool isDrag, bool isFinger, int way)
    {
        LoadTurning("AAAAA", "BBBBB");
        var (block, other) = (Board.boxRootWidgets[0], Board.boxRootWidgets[1]);
        var place = OnScreen(block.boxWidgets[0].Owner);
        Click(place);
        // The other block now lies under the pointer where the first was turned. A mouse click at
        // the same spot turns the first on; a drag takes the other; a finger, or a mouse 12 pixels
        // off, turns the other.
        PutUnder(place, other);
        var turned = (block.points.ToArray(), other.points.ToArray());

        Input.Press(place + new Vector2(0, way), isFinger: isFinger);
        Step();
        if (isDrag)
        {
            Input.Move(place + new Vector2(0, Screen.Height / 50f));
            Step(0.3f);
            Assert.Equal(other, Held);
        }
        Drop();
        var turnsOther = isFinger || way > 0;
        // The pair reads: first block unchanged, other block unchanged. A mouse click on the same
        // spot gives false and true, a drag true and true, a finger true and false.
        Assert.Equal((isDrag || turnsOther, !turnsOther), (turned.Item1.SequenceEqual(block.points), turned.Item2.SequenceEqual(other.points)));
        Assert.True(block.isPermitClick);
        Assert.Equal(0, Vector2.Distance(Flat(Board.boxInitRootWidgets[0].Owner.Position), Flat(block.Owner.Position)), 0.001f);
        Assert.Equal(other.Owner.Z, block.Owner.Z); // neither is left before the rest
    }

    /// <param name="comesBack">The hand, to the place where it had pressed before. Or else the mouse stays where it has slipped.</param>
    [Theory, InlineData(true), InlineData(false)]
    public void Hurried_clicks_that_slip_turn_no_other_block_that_has_come_to_light(bool comesBack)
    {
        LoadTurning("AAAAA", "BBBBB");
        var place = OnScreen(Board.boxRootWidgets[0].boxWidgets[0].Owner);
        for (var click = 1; click <= 3; click++)
        {
            Input.Press(place);
            Step();
            Input.Move(place + new Vector2(0, Screen.Height / 50f));
            Step();
            Drop();
            Assert.Equal((click, 0, 0), (Board.boxRootWidgets[0].turns, Board.boxRootWidgets[1].turns, Board.MoveCount));
            // The next click starts either where the last was pressed or where it was released; in
            // both cases it belongs to block 0, although block 1 is now put there.
            place = comesBack ? place : Input.Pointer;
            PutUnder(place, Board.boxRootWidgets[1]);
        }
    }

    [Fact]
    public void A_click_beside_the_place_to_which_one_has_slipped_turns_nothing()
    {
        LoadTurning("AAAAA");
        var place = OnScreen(Board.boxRootWidgets[0].boxWidgets[0].Owner);
        // The click slips by 4 percent of the height and turns the block once. The next one is 2
        // percent beyond the release and 6 percent from the press, so it no longer goes on with
        // the block.
        var slip = new Vector2(Screen.Height / 25f, 0);
        Input.Press(place);
        Step();
        Input.Release(place - slip);
        Step();
        Click(place - 1.5f * slip);
        Assert.Equal(1, Board.boxRootWidgets[0].turns);
    }

    [Fact]
    public void A_laid_block_on_which_a_click_has_slipped_can_be_thrown_home()
    {
        LoadTurning("AAAAA", "BBBBB");
        var (laid, waiting) = (Board.boxRootWidgets[0], Board.boxRootWidgets[1]);
        Drag(0, Board.boxHintRootWidgets[0].points[0]);
        var place = OnScreen(laid.boxWidgets[0].Owner);
        var below = place - new Vector2(0, Screen.Height / 25f);
        // The click starts on the waiting block and ends on the laid one, so it turns the waiting
        // block. The next press at that end must take the laid block and not go on with the turned
        // one, or the throw would not empty the board.
        PutUnder(below, waiting);
        Input.Press(below);
        Step();
        Input.Release(place);
        Step();
        Assert.Equal(1, waiting.turns);

        Input.Press(place);
        Step();
        Input.Release(Vector2.One);
        Step();
        Assert.Equal((false, 0), (laid.isSet, Board.RestCount()));
    }

    [Fact]
    public void A_block_in_the_hand_is_covered_by_none_that_comes_home()
    {
        LoadTurning("AAAAA", "BBBBB");
        var (lower, upper) = (Board.boxRootWidgets[0], Board.boxRootWidgets[1]);
        var middle = upper.rotateRoot.Owner;
        // Brings the upper block's turning point onto a cell of the lower one: adding the way from
        // that point to cell 0 makes up for PutUnder, which places by cell 0. A turn then still
        // overlaps the lower block.
        PutUnder(OnScreen(lower.boxWidgets[4].Owner) + OnScreen(upper.boxWidgets[0].Owner) - OnScreen(middle), upper);
        Click(OnScreen(upper.boxWidgets[4].Owner));
        Assert.Contains(lower.boxWidgets, static cell => cell.Cover != CellCover.None);

        Take(1);
        MoveTo(new(0, -9));
        Input.Release(Input.Pointer);
        Step();
        Take(0);
        MoveTo(new(0, 0));
        // The upper block gets home during this time; its arrival must not mark the lifted block
        // as covered.
        Step(0.3f);
        Assert.Equal(lower, Held);
        Assert.DoesNotContain(lower.boxWidgets, static cell => cell.Cover != CellCover.None);
    }

    [Fact]
    public void Blocks_of_crowded_rotate_levels_seldom_tangle()
    {
        var (random, taps, tangles) = (new Random(1), 0, 0);
        foreach (var level in DataContainer.Data.packages.Single(static package => package.name == "RotateC").levels)
        {
            Load(level);
            var middle = Board.TrayBounds().Center.Y;
            (Board.topPosition.Y, Board.bottomPosition.Y) = (middle + 3.1f, middle - 3.1f);
            Board.ReanchorTrayBlocks();
            Assert.False(IsTangled());
            for (var i = 0; i < 15; i++, taps++)
            {
                Tap(random.Next(level.level.Length));
                tangles += IsTangled() ? 1 : 0;
            }
        }
        // The lower bound shows that the trays are tight enough to test anything; the upper allows
        // one tangle for six taps, so 15 taps would allow 2.
        Assert.InRange(tangles, 1, taps / 6); // packed tightly, four taps of ten end so

        bool IsTangled() =>
            Board.boxRootWidgets.Any(static block => block.boxWidgets.Any(static cell => cell.Cover != CellCover.None));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void In_a_half_empty_tray_blocks_keep_a_gap_however_they_are_turned(bool isShipped)
    {
        var level = isShipped ? DataContainer.Data.packages.Single(static package => package.name == "RotateA").levels[12] : Draw(small);
        (level.isRotate, level.rotateIndex) = (true, level.rotateIndex ?? [0, 1, 2]);
        Load(level);
        var middle = Board.TrayBounds().Center.Y;
        (Board.topPosition.Y, Board.bottomPosition.Y) = (middle + 3.1f, middle - 3.1f);
        Board.ReanchorTrayBlocks();
        // Works like a counter with three wheels: block 0 turns at each tap, block 1 at each sixth
        // and block 2 at each 36th, so 216 taps go through every combination of their directions.
        for (var tap = 1; tap <= 6 * 6 * 6; tap++)
        {
            Tap(0);
            if (tap % 6 == 0)
                Tap(1);
            if (tap % 36 == 0)
                Tap(2);
            Assert.True(NearestCells() > 1.5f * BlockCoordinate.initCoordinate.sizeY, $"Blocks touch after {tap} taps.");
        }

        float NearestCells() => Board.boxRootWidgets.Min(block => Board.boxRootWidgets.Where(other => other != block)
            .SelectMany(static other => other.boxWidgets)
            .Min(cell => block.boxWidgets.Min(own => Vector2.Distance(Flat(own.Owner.WorldPosition), Flat(cell.Owner.WorldPosition)))));
    }

    [Fact]
    public void Touches_do_not_count_behind_a_lock_a_curtain_or_another_collider()
    {
        Load(Draw(small));
        void Try(bool works)
        {
            Take(0);
            Assert.Equal(works, Held is not null);
            Drop();
        }

        // This try and the last one frame the others: the board is open before and after, and each
        // obstacle is taken away before the next, so a refusal comes from the one just set.
        Try(true);
        using (new ScreenLock())
            Try(false);
        Scene.IsLocked = true;
        Try(false);
        Scene.IsLocked = false;
        ScreenTemplates.Add<InstantMessagePopupHandler>();
        PopupManager.Show("InstantMessagePopup");
        Pass(0.5f);
        Try(false);
        PopupManager.CloseImmediate();
        Board.curtain = new();
        Try(false);
        Board.curtain = null;
        var popup = Scenes.Add(new SceneObject("popup") { new BoxCollider { Size = new(100, 100, 1) } });
        Try(false);
        popup.DestroyNow();
        Try(true);
    }

    [Fact]
    public void An_alert_sends_the_held_block_home_and_keeps_every_touch_from_the_board()
    {
        Load(Draw(small));
        Take(0);
        MoveTo(new(0, 0));
        // The alert opens while block 0 is in the hand. The drop that follows belongs to no block
        // any more, so it counts as no move, and touches work again once Escape has closed the
        // alert.
        Alerts.Show("Hello", "world").Forget();
        Step();
        Assert.Null(Held);
        Drop();
        Take(1);
        Assert.Null(Held);
        Drop();
        Assert.Equal((0, 0), (Board.MoveCount, Board.RestCount()));

        Input.KeyDown(Key.Escape);
        Input.KeyUp(Key.Escape);
        Step();
        Take(1);
        Assert.NotNull(Held);
    }

    /// <param name="from">Where the block lay.</param>
    [Theory, InlineData("tray"), InlineData("board"), InlineData("tray where blocks turn")]
    public void A_window_that_loses_the_focus_sends_the_held_block_home_without_a_move(string from)
    {
        LoadTurning(small);
        if (!from.Contains("turn"))
            Load(Draw(small));
        var (block, goal) = (Board.boxRootWidgets[2], Board.boxHintRootWidgets[2].points[0]);
        if (from == "board")
            Drag(2, goal);
        // This is 1 when the block was laid before and 0 from the tray; the lost focus must add
        // nothing, though the block goes to its slot and not back to the board.
        var moves = Board.MoveCount;
        Take(2);
        MoveTo(goal);
        Assert.True(Board.boxShadowRootWidgets[2].Owner.Active);

        Focus(false);
        Step();
        Step(0.3f);
        Focus(true);
        Drop(); // of the hand that has come back
        Assert.Equal((null, null, 0, moves, 0), (Held, block.place, Board.RestCount(), Board.MoveCount, block.turns));
        Assert.Equal(Flat(Board.boxInitRootWidgets[2].Owner.Position), Flat(block.Owner.Position));

        Take(2);
        Focus(false); // before it has moved: no click turns it either
        Step();
        Assert.Equal(0, block.turns);
    }

    [Fact]
    public void The_input_outlives_the_scene_and_keeps_nothing_of_it()
    {
        var input = InputManagerWithStylusPen.Instance;
        Scenes.Close(Scenes.Current);
        // Closing the scene destroys the board but not the input manager, so a child left under
        // the manager would be carried on beyond its scene.
        Assert.Equal((true, false), (IsAlive(input), IsAlive(Board)));
        Assert.Empty(input.Owner.Children);
    }

    /// <summary>A waiting block lies there from now on.</summary>
    void PutUnder(Vector2 place, BoxRootWidgetHandler block) =>
        Board.boxInitRootWidgets[block.rootIndex].Owner.Position = block.Owner.Position +=
            new Vector3(Board.viewCamera!.ScreenToWorld(place) - Flat(block.boxWidgets[0].Owner.WorldPosition), 0);

    void LoadTurning(params string[] rows)
    {
        // A new byte array holds zeros, one for each piece, so the blocks are dealt in the
        // direction of their outlines and can be laid there without a tap.
        var level = Draw(rows);
        (level.isRotate, level.rotateIndex) = (true, new byte[level.level.Length]);
        Load(level);
    }
}
