/*
 * Checks what PackageReader takes from generator sheets and package files, and how Validator
 * reports faults in those files. Each test writes its own input into the temporary folder and
 * looks at the returned values, the files written or the lines in the console. Boards go through
 * two stages: SaveBoardCountToCSV lists them by number of cells, and InitMinMaxBoardCount must
 * read that list before a board is picked by size.
 */
using Cellora.Tools;

namespace Cellora.Game.Tests;

public sealed class PackageReaderTests : PackageFolderTest
{
    readonly PackageReader reader = new();

    [Fact]
    public void A_sheet_is_read_without_its_header_and_blank_lines()
    {
        var sheet = Write("LevelGenerate/Info.csv", "PACKAGE,Index\n\nA,1-10,20-25,5-7,2,true,2,5,more\nA,11,20,5,0,False,2,5\n");

        var rows = reader.GetInfoListFromCSV(sheet)!;

        // The ninth value of the first row has no column and is ignored.
        Assert.Equal(("A", "1-10", 2, true), (rows[0].packName, rows[0].index, rows[0].fakeCount, rows[0].rotatePackage));
        Assert.Equal((2, 5), (rows[0].minBlockTile, rows[0].maxBlockTile));
        Assert.Equal(["A"], reader.GetPackNameList);
        // This sheet has no header and its row stops after seven of eight values. One incomplete
        // row makes the whole result null, and SheetFault says where.
        Assert.Null(reader.GetInfoListFromCSV(Write("LevelGenerate/Short.csv", "A,1-10,20-25,5-7,2,true,2")));
        Assert.Equal("Short.csv, line 1: package A, column MaxBlockTile is missing.", reader.SheetFault);
    }

    [Fact]
    public void A_new_level_can_take_the_board_of_another_one_of_its_size()
    {
        Write("Data/text/MASTER/Star_package.txt",
            """
            [{"key":"0","level":[[0,1],[4],[2,5]],"blockcount":2,"index":[0,1,2],"width":3,"height":2},
             {"key":"1","level":[[0]],"blockcount":1,"index":[0],"width":3,"height":2}]
            """); // the decoy of the first is no part of its board
        reader.SaveBoardCountToCSV();
        reader.SaveBoardCountToCSV();
        Assert.Equal(6, File.ReadAllLines(Path.Combine(PackageReader.AssetFolder, "PackData", "PackData_Size3.csv")).Length);

        Assert.True(reader.InitMinMaxBoardCount());
        // The second level has a single cell, which sets the minimum.
        Assert.Equal(1, reader.MinCountBoard);
        Assert.True(reader.MaxCountBoard > 30, "the boards that ship are listed too");
        var key = PackageReader.GetRandBoardKey(3)!;
        // Only the first level has 3 cells, so the random pick has no choice. The key is built
        // from package and position, not from the "0" in the file.
        Assert.Equal("packages.Star.levels.0", key);

        var board = EditBoard.Create(1, 1, EditBoard.Outside);
        PackageReader.SetBoardInfo(key, ref board);
        // The board passed in was 1 by 1 and is replaced through the reference. In a width of 3,
        // cells 0, 1 and 4 are (0, 0), (1, 0) and (1, 1), marked -1 here with the column as the
        // outer index.
        Assert.Equal([[-1, 0], [-1, -1], [0, 0]], board);
    }

    [Fact]
    public void Decoys_on_a_plain_level_and_none_on_a_hard_one_are_both_reported()
    {
        Write("Data/text/MASTER/Star_package.txt",
            """[{"key":"0","isFake":true},{"key":"1","isFake":true},{"key":"2","isFake":false},{"key":"3","isFake":false}]""");
        // The hard levels are counted from 1. Level 1 has decoys but is not hard, and level 3 is
        // hard but has none, so these two are reported; levels 2 and 4 are as they should be.
        PackageReader.GetInvalidHardLevel([2, 3], "Star");
        Assert.Contains(Console,
            static line => line.Text.EndsWith("2 valid hard levels, 2 invalid hard levels", StringComparison.Ordinal));
        Assert.Contains((LogKind.Info, "[HardLevelError] 1"), Console);
        Assert.Contains((LogKind.Info, "[HardLevelError] 3"), Console);
    }

    [Fact]
    public void Checks_name_the_file_with_a_level_that_cannot_be_played()
    {
        ExpectError("Validation failed!");
        Write("Data/text/MASTER/Good_package.txt",
            """[{"key":"packages.Good.levels.0","level":[[0]],"width":1,"height":1,"blockcount":1,"index":[0]}]""");
        Assert.True(Validator.Validate());

        Write("Data/text/MASTER/Bad_package.txt",
            """[{"key" : "7","level":[[0],[0]],"width":1,"height":1,"blockcount":2,"index":[0,1]}]""");
        Assert.False(Validator.ValidatePackageKey());
        Assert.False(Validator.ValidateLevels());
        // One line from each check: the key does not match the level's package and position, and
        // two blocks lie on the same cell.
        Assert.Equal(2, Console.Count(line => line.Text.Contains("Bad_package.txt", StringComparison.Ordinal)));

        Write("Data/text/MASTER/Aborted_package.txt", "[\n{ \"width\": 3,\n oops");
        Assert.False(Validator.ValidateLevels());
        Assert.Contains(Console, static line => line.Text.Contains("Aborted_package.txt is damaged in line 3", StringComparison.Ordinal));
        // A file that cannot be parsed does not end the walk: the bad package is reported again,
        // which raises the count from 2 to 3.
        Assert.Equal(3, Console.Count(static line => line.Text.Contains("Bad_package.txt", StringComparison.Ordinal)));

        Write("Data/text/MASTER/A copy_package.txt", "[]"); // the editor could not open it
        Assert.False(Validator.ValidateLevels());
        Assert.Contains(Console, static line => line.Text.Contains("'A copy' is no name", StringComparison.Ordinal));
        Assert.Equal(4, Console.Count(static line => line.Text.Contains("Bad_package.txt", StringComparison.Ordinal)));
    }
}
