/*
 * Exercises the level generator without the editor scene, at three depths: a single level from
 * MakeLevel, a board filled by FillBoard, and whole runs through GeneratorLevel. A run is an
 * enumerator that the test advances by hand, and its outcome reaches a callback, which Run
 * collects in a list. What a run has stored is read back with GetLevels from the folder that the
 * base class sets up. The fixed seed keeps the random choices the same from one test run to the
 * next.
 */
using Cellora.Tools;

namespace Cellora.Game.Tests;

public sealed class EditGeneratorTests : PackageFolderTest
{
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 2)]
    public void Every_level_fills_its_board_with_blocks_of_the_wanted_sizes(bool isRotate, int decoys)
    {
        var generator = new EditGenerator(new Random(1))
        {
            widthMin = 4, widthMax = 6, shapeCount = 3, isRotate = isRotate, isFake = decoys > 0, fakeCount = decoys,
        };

        var levels = Enumerable.Range(0, 200).Select(_ => generator.MakeLevel()).OfType<Data.Level>().ToArray();

        // MakeLevel may give null when an attempt fails, and OfType drops those. The lower bound
        // keeps the loop below from passing on a handful of levels.
        Assert.InRange(levels.Length, 30, 200);
        foreach (var level in levels)
        {
            Assert.Null(LevelFault.Find(level) ?? LevelFault.FindShortCut(level));
            // shapeCount = 3 leaves three cells out of the board, so a 6 by 4 board has 21 cells
            // to cover. Decoys come after the four real blocks and must not be counted.
            Assert.Equal(level.width * level.height - 3, level.level.Take(4).Sum(block => block.Length));
            Assert.Equal(4 + decoys, level.level.Length);
            Assert.All(level.level, block => Assert.InRange(block.Length, 4, 6));
            if (isRotate)
                Assert.All(level.level.Take(4), block => Assert.True(Span(block.Select(cell => cell % level.width)) <= 4));
        }

        static int Span(IEnumerable<int> lines) => lines.Max() - lines.Min() + 1;
    }

    [Fact]
    public void A_block_that_found_no_room_on_one_island_tries_another()
    {
        var board = EditBoard.Create(9, 1, EditBoard.Free);
        // Splits the strip into islands of 3 and 5 cells. Two blocks of 4 would add up to the 8
        // free cells as well but fit neither island, so only 3 and 5 can fill the board.
        board[3][0] = EditBoard.Outside;
        var generator = new EditGenerator(new Random(1))
        {
            blockCount = 2, minBlockTile = 3, maxBlockTile = 5, isCustomBoard = true, customBoard = board,
        };

        for (var i = 0; i < 50; i++)
            if (generator.FillBoard())
                generator.PrintBoard();

        Assert.Contains(Console, static line => line.Text.StartsWith("5 : 3 : ", StringComparison.Ordinal));
    }

    [Fact]
    public void A_run_saves_its_levels_once_all_are_made()
    {
        var generator = new EditGenerator(new Random(1)) { packageName = "Sky", blockCount = 5 };

        Assert.Equal([true], Run(generator, levels: 3));
        Assert.Equal(3, generator.GetLevels()!.Count);
    }

    [Fact]
    public void A_run_makes_no_level_that_exists_already()
    {
        var generator = new EditGenerator(new Random(1))
        {
            packageName = "Sky", blockCount = 1, isCustomBoard = true, customBoard = EditBoard.Create(2, 2, EditBoard.Free),
        };

        // One block on a 2 by 2 board allows a single level, so a run for two fails and stores
        // nothing; otherwise the run for one after it would fail too.
        Assert.Equal([false], Run(generator, levels: 2));
        Assert.Contains("only 1 of 2", generator.Failure);
        Assert.Equal([true], Run(generator, levels: 1));
        Assert.Equal([false], Run(generator, levels: 1));
        Assert.Contains("exist already", generator.Failure);
    }

    [Fact]
    public void A_run_that_is_stopped_saves_nothing_and_says_why()
    {
        var generator = new EditGenerator(new Random(1)) { packageName = "Sky", blockCount = 5 };
        var wasStopped = false;
        var run = generator.GeneratorLevel(1000, -1, saved => wasStopped = !saved && generator.stopRequested);

        run.MoveNext();
        generator.StopRun();
        // The callback comes in the step for which MoveNext returns false, so nothing may be
        // reported inside the loop. It reads stopRequested at that moment, so the flag must still
        // be set then.
        while (run.MoveNext())
            Assert.False(wasStopped);

        Assert.True(wasStopped);
        Assert.Empty(generator.GetLevels()!);
    }

    [Theory]
    [InlineData("", 4, 0, "Fill PackageName")]
    [InlineData("Sky", 2, 0, "Not Invalide")]
    [InlineData("Sky", 4, -1, "fakeCount 0")]
    public void A_run_with_impossible_settings_is_refused(string package, int blocks, int decoys, string fault)
    {
        AllowErrors("Fill PackageName");
        AllowErrors("Not Invalide");
        AllowErrors("fakeCount 0");
        var generator = new EditGenerator(new Random(1))
        {
            packageName = package, blockCount = blocks, isFake = true, fakeCount = decoys,
        };

        Assert.Equal([false], Run(generator, levels: 1));
        Assert.Contains((LogKind.Error, fault), Console);
    }

    static List<bool> Run(EditGenerator generator, int levels)
    {
        var results = new List<bool>();
        var run = generator.GeneratorLevel(levels, -1, results.Add);
        while (run.MoveNext())
            Assert.Empty(results);
        return results;
    }
}
