namespace Cellora.Game.Tests;

public sealed class CellLabelTests : BoardTest
{
    [Fact]
    public void A_label_names_the_block_of_its_cell_and_the_decoy_over_it()
    {
        Load(Draw(["A"]));
        var cell = Board.boardWidgets[0];
        Assert.Equal(("3", false), Paint(3));
        Assert.Equal(("3(1)", false), Paint(5, decoy: 1));
        Assert.Equal(("3(1)", false), Paint(4));
        Assert.Equal(BoardWidgetHandler.Colors[3], cell.txt.Color);
        Assert.Equal(("", false), Paint(-1));
        Assert.Equal(("*", true), Paint(BoardWidgetHandler.Blocked));

        (string Text, bool IsBlocked) Paint(int block, int decoy = -1)
        {
            BoardWidgetHandler.FakeCursor = decoy;
            cell.SetIndex(block);
            return (cell.txt.Text, cell.hinderObj.Active);
        }
    }
}
