/*
 * Photographs the screen and compares single pixels to learn which light the backdrop has. Corner
 * takes one pixel near the upper left, and CellsOf takes forty over a grid of cells. The tests
 * compare such colours between window sizes, packages, daily puzzles and a season; the order of
 * packages on the shelves is checked on PlaceLight alone, without a photo.
 */
using Cellora.Data;
using Cellora.Flow;
using Cellora.Quests;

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

    [Fact]
    public void Packages_that_follow_each_other_in_a_list_lie_in_different_lights()
    {
        this.StartOutOfSeason();
        foreach (var shelf in (Package[][])[PackageShelves.Basic, PackageShelves.Rotate, PackageShelves.Premium])
            Assert.All(shelf.Zip(shelf.Skip(1)), static pair => Assert.NotEqual(PlaceLight.Of(pair.First), PlaceLight.Of(pair.Second)));
    }

    [Fact]
    public void A_package_lends_its_light_neither_to_daily_puzzles_nor_to_a_season()
    {
        this.StartOutOfSeason();
        this.OpenLevel("Novice");
        // Novice has the usual light, which the daily puzzles and the time after the season are
        // compared with.
        var usual = Corner();
        this.OpenLevel("Basic2");
        Assert.NotEqual(usual, Corner());
        this.OpenBrainRun();
        Assert.Equal(usual, Corner());

        this.OpenLevel("Basic2");
        // The season begins while Basic2 is open. Novice then shows the same colour, so the season
        // outweighs the light of both packages.
        this.StartSeason(month: 10, day: 31);
        var season = Corner();
        this.OpenLevel("Novice");
        Assert.Equal(season, Corner());
        SeasonEventManager.Instance.ToggleEvent(isOn: false, shouldRefresh: false);
        Assert.Equal(usual, Corner());
    }

    static Color Corner()
    {
        using var photo = Photo.Take();
        return photo[4, photo.Height - 4];
    }

    /// <summary>Colours of the first cells, from the upper left corner.</summary>
    static List<Color> CellsOf(int width, int height)
    {
        Screen.Resize(width, height);
        using var photo = Photo.Take();
        // Five columns and eight rows, 120 pixels apart and measured from the top: i = 7 is column
        // 2 of row 1, at x = 250 and 130 below the top edge. The colours are read into the list
        // here, while the photo still exists.
        return [.. Enumerable.Range(0, 40).Select(i => photo[10 + i % 5 * 120, height - 10 - i / 5 * 120])];
    }
}
