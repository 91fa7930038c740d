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
        var laid = (block.place, Board.MoveCount, Board.RestCount());
        Assert.True(block.isSet);

        Click(PlayHarness.OnScreen(Board, block.boxWidgets[0].Owner));
        Pass(0.5f);
        Assert.Equal(laid, (block.place, Board.MoveCount, Board.RestCount()));

        Alerts.Show("Look", "Something has happened.").Forget();
        Step();
        this.WasteMove(Board, piece: 1);
        Assert.Equal(laid, (block.place, Board.MoveCount, Board.RestCount()));
    }

    [Theory]
    [InlineData("Novice", 0)]
    [InlineData("Novice", 9)] // with decoys
    [InlineData("RotateA", 0)]
    public void A_level_that_opens_solved_survives_a_new_window_and_can_be_cleared_again(string package, int level)
    {
        PlayHarness.Package(package).levels[level].record.isClear = true;
        this.OpenLevel(package, level);
        AwaitBoard();
        Screen.Resize(1400, 900);
        Pass(0.5f);
        Assert.True(Board.IsCleared());

        var clears = 0;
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
