/*
 * Tests what helps the player on the puzzle board: hints, the remover of decoys, the reset, levels
 * loaded as solved, and the pointing hand of the tutorial. A test draws a small level from
 * letters, loads it, moves blocks by index and checks the board's state. A block and its outline
 * share an index, and decoys follow the real blocks, so with three pieces the first decoy is 3.
 * xUnit builds a new instance for each test, so the counters start at zero.
 */
using System.Numerics;

namespace Cellora.Game.Tests;

public sealed class BoardItemTests : BoardTest
{
    /// <summary>The first two pieces have the same shape.</summary>
    static readonly string[] twins =
    [
        "AB",
        "AB",
        "CC",
    ];

    int itemsUsed;
    int retries;

    public BoardItemTests()
    {
        BoardEvents.ItemUsed += () => itemsUsed++;
        BoardEvents.Retried += () => retries++;
    }

    /// <summary>
    /// Blocks 0 and 1 lie on each other's outline, which is good enough for equal shapes, so the
    /// hint passes over both and shows outline 2. A second call finds nothing new to show, returns
    /// false and must not raise the event again.
    /// </summary>
    [Fact]
    public void A_hint_shows_the_next_block_that_is_not_on_its_place()
    {
        Load(Draw(twins));
        var outlines = Board.boxHintRootWidgets;
        Drag(0, outlines[1].points[0]); // a twin may take the other one's place
        Drag(1, outlines[0].points[0]);
        Assert.True(Board.UseHint());
        Assert.Equal([false, false, true], outlines.Select(static outline => outline.Owner.Active));
        Assert.False(Board.UseHint()); // it is shown once only
        Assert.Equal(1, itemsUsed);

        // The shown outline moves for a while, so its position is compared after 0.3 seconds; once
        // its block lies there it has to be back at the X of its cell.
        var home = outlines[2].Owner.Position;
        Step(0.3f);
        Assert.NotEqual(home, outlines[2].Owner.Position);
        Step(0.3f);
        Drag(2, outlines[2].points[0]);
        Assert.True(Board.IsCleared());
        Assert.Equal(BlockCoordinate.coordinate.PuzzleToWorld(outlines[2].points[0]).X, outlines[2].Owner.X);
    }

    /// <summary>
    /// The flag of onMouseCount asks for the block's own outline, so the swapped twins report
    /// false, whereas the clear accepts the swap.
    /// </summary>
    [Fact]
    public void Twins_in_each_others_place_are_not_exact_but_clear_the_board_and_end_its_hints()
    {
        List<bool> exact = [];
        var clears = 0;
        Board.onMouseCount += (_, isExact) => exact.Add(isExact);
        Board.onPuzzleClear += (_, _) => clears++;
        Load(Draw(twins));
        var outlines = Board.boxHintRootWidgets;
        Board.UseHint();
        Drag(0, outlines[1].points[0]);
        Drag(1, outlines[0].points[0]);
        Drag(2, outlines[2].points[0]);
        Assert.Equal([false, false, true], exact);
        Assert.Equal(1, clears);
        Assert.DoesNotContain(outlines, static outline => outline.Owner.Active);
    }

    [Fact]
    public void The_remover_takes_the_largest_decoy_even_out_of_the_hand()
    {
        // The decoys are 3, 4 and 5 with one, three and three cells. Of the equal two, 4 goes
        // first although it is in the hand, which leaves 3 and 5; two more calls empty the list,
        // and the failed fourth uses up no item.
        Load(Draw(twins, ["..", "X.", ".."], ["X.", "X.", "X."], [".X", ".X", ".X"]));
        Take(3 + 1);
        MoveTo(Board.boxHintRootWidgets[0].points[0]);
        Assert.True(Board.UseRemover());
        Assert.Equal([3, 5], Board.fakeRootWidgets);
        Drop();
        Assert.Equal(0, Board.RestCount());
        Assert.Null(Held);

        Assert.True(Board.UseRemover() && Board.UseRemover());
        Assert.False(Board.IsFakeBlockLeft() || Board.UseRemover());
        Assert.Equal(3, itemsUsed);
    }

    /// <summary>
    /// With an empty board the first reset raises no Retried. The second finds block 0 laid and
    /// block 1 in the hand, counts once, and has to bring both back to their slots.
    /// </summary>
    [Fact]
    public void A_reset_takes_everything_back_and_counts_only_when_something_lay_there()
    {
        Load(Draw(twins));
        Board.UseReply();
        Assert.Equal(0, retries);
        Drag(0, Board.boxHintRootWidgets[0].points[0]);
        Take(1);
        Board.UseReply();
        Step(0.3f);
        Step();
        Assert.Equal((1, 0), (retries, Board.RestCount()));
        Assert.All(Board.boxRootWidgets, block => Assert.Equal(
            Flat(Board.boxInitRootWidgets[block.rootIndex].Owner.WorldPosition), Flat(block.Owner.WorldPosition)));
    }

    [Fact]
    public void A_solved_level_is_shown_and_cannot_be_touched()
    {
        Load(Draw(twins, ["X.", "X.", "X."]), solved: true);
        Assert.True(Board.IsCleared());
        Take(0);
        Assert.Null(Held);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_solved_level_keeps_its_shapes_and_can_be_played_again(bool isRotate)
    {
        // Six turns make a full circle, so the sixth piece, dealt with 5 turns, needs one tap
        // after the reset to fit its outline; the others start at 0. Loaded as solved, it must
        // already lie turned to fit, cell on cell.
        var level = Draw([".AABB.", "AACBBD", "ECCCDD", "EE.FFD", ".EFFF."]);
        (level.isRotate, level.rotateIndex) = (isRotate, [0, 0, 0, 0, 0, 5]);
        Load(level, solved: true);
        Board.Refit();
        foreach (var (block, outline) in Board.boxRootWidgets.Zip(Board.boxHintRootWidgets))
            Assert.All(block.boxWidgets.Zip(outline.boxWidgets), static cells =>
                Assert.True((Flat(cells.First.Owner.WorldPosition) - Flat(cells.Second.Owner.WorldPosition)).Length() < 0.001f));

        Board.UseReply();
        Step(0.3f);
        Step();
        if (isRotate)
            Tap(5);
        foreach (var outline in Board.boxHintRootWidgets)
            Drag(outline.rootIndex, outline.points[0]);
        Assert.True(Board.IsCleared());
    }

    [Fact]
    public void A_tray_that_moves_takes_only_the_waiting_blocks_along()
    {
        Load(Draw(twins));
        Drag(0, Board.boxHintRootWidgets[0].points[0]);
        var (laid, waiting) = (Board.boxRootWidgets[0].Owner, Board.boxRootWidgets[1].Owner);
        var (onBoard, inTray) = (laid.WorldPosition.Y, waiting.WorldPosition.Y);
        Board.initPoint!.Parent!.Y -= 2;
        Board.ReanchorTrayBlocks();
        Assert.Equal(onBoard, laid.WorldPosition.Y);
        Assert.Equal(inTray - 2, waiting.WorldPosition.Y, 0.001f);
    }

    [Fact]
    public void A_hint_shows_through_a_wrong_block_and_rests_under_the_right_one()
    {
        Load(Draw(twins));
        var hint = Board.boxHintRootWidgets[2];
        Board.Solution(true);
        Drag(0, hint.points[0]);
        Assert.Equal([CellCover.OtherBlock, CellCover.None], hint.boxWidgets.Select(static cell => cell.Cover));
        Assert.True(hint.boxWidgets[0].sprite.WorldPosition.Z < Board.boxRootWidgets[0].boxWidgets[0].sprite.WorldPosition.Z);

        Drag(0, Board.boxHintRootWidgets[0].points[0]);
        Drag(2, hint.points[0]);
        // Under its right block the hint stops changing colour and lies at a greater Z, which is
        // behind; over the wrong block it had the smaller Z.
        var still = hint.boxWidgets[0].GetColor;
        Step(0.2f);
        Assert.Equal(still, hint.boxWidgets[0].GetColor);
        Assert.True(hint.boxWidgets[0].sprite.WorldPosition.Z > Board.boxRootWidgets[2].boxWidgets[0].sprite.WorldPosition.Z);
    }

    [Fact]
    public void A_removed_decoy_covers_nothing_any_more()
    {
        var level = Draw(["AAAAA", "BBBBB"], ["XX...", "XX..."]);
        (level.isRotate, level.rotateIndex) = (true, [0, 0, 0]);
        Load(level);
        var (block, decoy) = (Board.boxRootWidgets[0], Board.boxRootWidgets[2]);
        // Forces an overlap by data alone. A tap on the uninvolved block 1 makes the board work
        // out the covers again, and five more complete its circle. No tap follows the remover, so
        // the remover itself has to clear the cover.
        decoy.points[0] = block.points[0];
        Tap(1);
        Assert.Equal(CellCover.OtherBlock, block.boxWidgets[0].Cover);
        for (var tap = 0; tap < 5; tap++)
            Tap(1);
        Board.UseRemover();
        Assert.Equal((CellCover.None, 1), (block.boxWidgets[0].Cover, block.boxWidgets[0].GetColor.A));
    }

    [Fact]
    public void A_reset_that_deals_turned_blocks_anew_brings_back_only_the_decoys_that_are_left()
    {
        var level = Draw(["AAAAA"], ["XXXXX"], ["XX..."]);
        (level.isRotate, level.rotateIndex) = (true, [0, 0, 0]);
        Load(level);
        // Read before the remover takes this larger decoy, as the later click must hit its old
        // slot. That click must turn nothing, and the reset takes back the turn of decoy 2, hence
        // three zeros.
        var slot = OnScreen(Board.boxRootWidgets[1].boxWidgets[4].Owner);
        Board.UseRemover();
        Tap(2);
        Board.UseReply();
        Step(0.3f);
        Assert.Equal([2], Board.fakeRootWidgets);
        Click(slot);
        Assert.Equal([0, 0, 0], Board.boxRootWidgets.Select(static block => block.turns));

        Assert.True(Board.UseRemover());
        Board.UseReply();
        Assert.False(Board.IsFakeBlockLeft());
    }

    [Fact]
    public void A_click_where_a_decoy_was_turned_does_not_bring_it_back_once_it_is_removed()
    {
        var level = Draw(["AAAAA"], ["XXXXX"]);
        (level.isRotate, level.rotateIndex) = (true, [0, 0]);
        Load(level);
        Tap(1);
        Board.UseRemover();
        // Clicks at one place go on with the block turned there, so if the removed decoy were
        // still remembered, this one would raise its turns to 2.
        Click(Input.Pointer);
        Assert.Equal(1, Board.boxRootWidgets[1].turns);
    }

    [Fact]
    public void A_decoy_that_is_removed_on_its_way_home_cannot_be_taken_there()
    {
        Load(Draw(["AAAAA"], ["XXXXX"]));
        var slot = OnScreen(Board.boxRootWidgets[1].boxWidgets[0].Owner);
        Take(1);
        MoveTo(new(0, -9));
        Input.Release(Input.Pointer);
        Step();
        Board.UseRemover();
        Input.Press(slot);
        Step();
        Assert.Null(Held);
    }

    [Fact]
    public void The_tester_solves_block_by_block()
    {
        Load(Draw(twins));
        Assert.True(Board.Solve() && Board.Solve() && Board.Solve());
        Assert.False(Board.Solve());
        Assert.True(Board.IsCleared());
    }

    [Fact]
    public void The_hand_of_the_tutorial_comes_back_after_a_turn()
    {
        var level = Draw(twins);
        (level.isRotate, level.rotateIndex) = (true, [1, 1, 1]);
        Load(level, tutorial: true);
        Tap(0);
        Assert.True(Board.finger!.Active);
    }

    [Fact]
    public void In_the_tutorial_a_hand_goes_the_way_that_the_pointer_has_to_go()
    {
        Load(Draw(twins), tutorial: true);
        var finger = Board.finger!;
        Assert.Equal(Flat(Board.boxRootWidgets[0].Owner.WorldPosition), Flat(finger.WorldPosition));
        // These 3.5 seconds bring the hand to the end of its way. The end is read before Take,
        // which hides the hand, and must match the pointer that leads block 0 to its outline
        // within one pixel.
        Step(0.2f);
        Step(1);
        Step(1);
        Step(1);
        Step(0.3f);
        var end = OnScreen(finger);

        Take(0);
        Assert.False(finger.Active);
        MoveTo(Board.boxHintRootWidgets[0].points[0]);
        Assert.InRange(Vector2.Distance(end, Input.Pointer), 0, 1);
        Drop();
        Assert.True(finger.Active && Board.boxHintRootWidgets[1].Owner.Active);
        Drag(1, Board.boxHintRootWidgets[1].points[0]);
        Drag(2, Board.boxHintRootWidgets[2].points[0]);
        Assert.False(finger.Active);
    }

    [Fact]
    public void The_hand_of_the_tutorial_waits_until_the_players_own_is_empty()
    {
        Load(Draw(twins), tutorial: true);
        Take(0);
        MoveTo(new(0, -9));
        Input.Release(Input.Pointer);
        Step();
        Take(1);
        // Block 0 gets home in this time, which would bring the hand back if block 1 were not
        // held.
        Step(0.3f);
        Assert.False(Board.finger!.Active);
        Drop();
        Assert.True(Board.finger.Active);
    }
}
