/*
 * Checks how EditGenerator changes a stored package: adding, replacing, swapping, deleting,
 * shuffling, and putting one together from others. Each test starts from package Sky with levels
 * of widths 1, 2 and 3, and since the width tells these levels apart, the order of Widths shows
 * what an operation did. Positions are counted from 0, and -1 means the end.
 */
using Cellora.Tools;

namespace Cellora.Game.Tests;

public sealed class PackageFileTests : PackageFolderTest
{
    readonly EditGenerator generator = new(new Random(1)) { packageName = "Sky" };

    public PackageFileTests() => Save(-1, 1, 2, 3);

    [Fact]
    public void Levels_are_added_at_the_end_or_one_in_front_of_the_other()
    {
        Assert.Equal([1, 2, 3], Widths);
        Save(0, 4, 5);
        // Each level is inserted at position 0 in its turn, so the later one ends up in front.
        Assert.Equal([5, 4, 1, 2, 3], Widths);
    }

    [Fact]
    public void Levels_are_swapped_deleted_and_replaced()
    {
        generator.ChangeLevel("Sky", 0, 2);
        Assert.Equal([3, 2, 1], Widths);
        generator.Delete("Sky", 1);
        Assert.Equal([3, 1], Widths);
        Assert.Equal([0, 1], generator.GetLevels()!.Select(level => level.num));
        generator.SaveExternal(0, Level(7), "Sky", isAdd: false);
        generator.SaveExternal(1, Level(8), "Sky", isAdd: true);
        // Position 9 lies past the end, so the level is appended even though isAdd is false. The
        // widths go from 3, 1 to 7, 1, then 7, 8, 1 and finally 7, 8, 1, 9.
        generator.SaveExternal(9, Level(9), "Sky", isAdd: false);
        Assert.Equal([7, 8, 1, 9], Widths);

        var levels = generator.GetLevels()!;
        Assert.Equal([0, 0, 1, 0], levels.Select(level => level.num)); // a drawn level leaves the numbers alone
        // Unlike num, the key always follows the position.
        Assert.Equal("packages.Sky.levels.3", levels[3].key);
    }

    [Fact]
    public void A_reshuffled_rotate_level_has_to_be_turned()
    {
        var bar = new Data.Level // looks the same in every third turn
        {
            width = 2, height = 1, level = [[0, 1]], blockcount = 1, index = [0], isRotate = true, rotateIndex = [1],
        };
        generator.SaveExternal(0, bar, "Sky", isAdd: true);
        // Turns 0 and 3 look alike, so a random deal has more than one way to leave the bar
        // solved. Repeating the shuffle gives each a chance to show up.
        for (var i = 0; i < 20; i++)
        {
            generator.ShuffleIndex("Sky", 0);
            Assert.Null(LevelFault.FindShortCut(generator.GetLevels()![0]));
        }
    }

    [Fact]
    public void A_broken_file_and_a_wrong_position_leave_everything_as_it_is()
    {
        ExpectError("ArgumentOutOfRangeException");
        ExpectError("Sky_package.txt is damaged in line 1");
        // The three levels from the constructor are still in generatorLevels, so there is
        // something to insert and only the position is wrong.
        Assert.False(generator.Save(7));
        generator.Delete("Sky", 7);
        Assert.Equal([1, 2, 3], Widths);

        var file = Write("Data/text/MASTER/Sky_package.txt", "[ half a level");
        Assert.False(generator.Save(-1));
        ExpectError("save levels null");
        Assert.False(generator.SaveExternal(0, Level(7), "Sky", isAdd: true));
        Assert.Equal("[ half a level", File.ReadAllText(file));
    }

    [Fact]
    public void A_package_is_put_together_from_others()
    {
        ExpectError("no package Missing");
        // Each entry is a package name and a position counted from 0. The unknown package is
        // logged and skipped, and the others keep their listed order.
        generator.Porting("Best", "Sky_2,Missing_0,Sky_0");

        Assert.Equal([3, 1], Widths);
        Assert.Equal("packages.Best.levels.0", generator.GetLevels()![0].key);
    }

    [Fact]
    public void Equal_levels_are_reported()
    {
        Save(-1, 2);
        // The added level equals the one at position 1, and the pair is reported from both sides.
        generator.Overlap("Sky");
        Assert.Contains((LogKind.Info, "1 : 3"), Console);
        Assert.Contains((LogKind.Info, "3 : 1"), Console);
    }

    IEnumerable<int> Widths => generator.GetLevels()!.Select(level => level.width);

    void Save(int index, params int[] widths)
    {
        // Save stores whatever is in this list, so levels from an earlier call have to go first.
        generator.generatorLevels.Clear();
        generator.generatorLevels.AddRange(widths.Select(Level));
        generator.Save(index);
    }

    static Data.Level Level(int width) =>
        new() { width = width, height = 1, level = [[(byte)(width - 1)]], blockcount = 1, index = [0] };
}
