namespace Cellora.Game.Tests;

public sealed class BackdropTests : GameTest
{
    [Fact]
    public void A_larger_window_shows_more_of_the_same_cells()
    {
        Scenes.Add(new Camera());
        Scenes.Add(new Canvas { new Backdrop() });
        Assert.Equal(CellsOf(640, 1130), CellsOf(640, 1270));
    }

    /// <summary>Colours of the first cells, from the upper left corner.</summary>
    static List<Color> CellsOf(int width, int height)
    {
        Screen.Resize(width, height);
        using var photo = Photo.Take();
        return [.. Enumerable.Range(0, 40).Select(i => photo[10 + i % 5 * 120, height - 10 - i / 5 * 120])];
    }
}
