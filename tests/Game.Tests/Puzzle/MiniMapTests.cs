namespace Cellora.Game.Tests;

public sealed class MiniMapTests : BoardTest
{
    [Fact]
    public void Shows_a_level_and_its_covered_cells()
    {
        ExpectError("multiplayscene boardinfo != boardwidget");
        var map = new MiniMapCtrl { boardBg = new SceneObject("map") };
        Scenes.Add(new SceneObject { map, map.boardBg });
        map.LoadLevel(Draw(["AAB", "#BB"], ["X..", "..."]));
        map.GenerateBoard();
        map.GenerateHinder();
        Assert.Equal((5, 1, 6), (map.boardWidgets.Count, map.hinderWidgets.Count, map.boardBg.Children.Count));

        map.UpdateBoard([0, -1]);
        Assert.Equal(["block_grey", "bg_block-in"], map.boardWidgets.Take(2).Select(static view => view.sprite.Image!.Name));
        map.RemoveBoard();
        map.UpdateBoard([0]);
        Assert.Contains(Console, static line => line.Text.Contains("boardinfo != boardwidget. i : 0, widgetCount : 0"));
    }
}
