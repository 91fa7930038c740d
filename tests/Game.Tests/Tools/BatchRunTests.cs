/*
 * Drives the editor's batch run through its buttons, from a CSV sheet to the package files. The
 * constructor opens the batch view and waits for the level lists; Start then writes and loads a
 * sheet and begins the run. It returns while the run is still going, so a test goes on with
 * Answer, StepUntil or Work before it checks messages and files.
 */
using Cellora.Tools;

namespace Cellora.Game.Tests;

public sealed class BatchRunTests : EditorTest
{
    public BatchRunTests()
    {
        // With "2" here, level 2 of the first test comes out as fake, while level 1 from the same
        // row does not.
        Editor.packageGenerator.hardLevel = "2";
        Click("Batch");
        Click("Make PackData.csv");
        Hear("The level lists by board size are complete.");
    }

    [Fact]
    public void A_run_makes_a_package_from_a_sheet_and_shows_how_far_it_is()
    {
        // The ranges 1-2 and 3 add up to three levels, so progress is counted over both rows:
        // "(2/3)" is the second of all.
        Start("Sky,1-2,16-20,4-6,1,False,3,5\nSky,3,22,6,0,True,3,5");
        StepUntil(static () => Sight.Shows("Sky 2 (2/3)"));
        Work();

        Assert.Contains(Console,
            static line => line.Text.Contains("Sky : 3 valid hard levels, 0 invalid", StringComparison.Ordinal));
        var levels = PackageFiles.Read("Sky");
        Assert.Equal([(false, false), (true, false), (false, true)], levels.Select(static level => (level.isFake, level.isRotate)));
        Assert.True(Validator.Validate());
    }

    [Theory]
    [InlineData("Sky,1-2,18,5,0,False,3,5")]
    [InlineData("Sky,1,18,5,1,False,3,5\nSky,2,18,5,0,False,3,5")]
    [InlineData("Sky,1-2,18,5,0,False,3,5\nSky,2,18,5,1,False,3,5")] // the second row makes the level anew
    public void Levels_whose_row_has_no_decoys_are_no_hard_ones(string sheet)
    {
        Start(sheet);
        Work();
        // The run reports this at its end, and the button below must find the same in the finished
        // package.
        Hear("There are no wrong hard levels.");
        Hear("The generator has finished.");
        Wheel("Apply Info", -20);
        Click("Check hard levels");
        Hear("There are no wrong hard levels.");
    }

    [Fact]
    public void Stop_leaves_each_level_either_new_or_as_it_was()
    {
        // Taken before the run, as the levels to compare with afterwards.
        var old = DataContainer.Data.packages[1].levels;
        Start("Basic2,1-20,16-20,4-6,1,False,3,5");
        Answer("Levels will be replaced: 20 of 20 in Basic2", "Replace");
        StepUntil(static () => Sight.Shows("Basic2 3 (3/20)"));
        Click("Stop");
        Work();
        Hear("Package making was stopped.");

        var isNew = PackageFiles.Read("Basic2").Select((level, i) => !EditGenerator.isSame(level.level, old[i].level)).ToArray();
        Assert.Equal(old.Length, isNew.Length);
        // The stop comes while level 3 is in work, so the first two must be new and the last
        // untouched; level 3 itself may be either and is not checked.
        Assert.Equal((true, true, false), (isNew[0], isNew[1], isNew[^1]));
        // One file means that no temporary or second file stays behind.
        Assert.Single(Directory.GetFiles(PackageFiles.Folder));
        Assert.True(Validator.Validate());
    }

    [Fact]
    public void A_run_that_is_not_agreed_to_leaves_the_shown_package_in_view()
    {
        Start("Basic2,3-3,16,4,1,False,3,5");
        Answer("Levels will be replaced: 1 of 20 in Basic2", "Keep");
        Step();
        Assert.Contains("of 0", Sight.Texts);
        Assert.Empty(PackageFiles.Edited);
    }

    [Fact]
    public void A_run_asks_before_it_costs_a_drawing_that_no_package_has()
    {
        Click(Editor.editDrawCtrl.ScreenPlaceOf(new(0, 0)));
        Start("Sky,1,18,5,0,False,3,5");
        Answer("The drawing is in no package yet", "Keep");
        Assert.Equal((1, false), (Editor.editDrawCtrl.editInfo.Count, Editor.IsBusy));

        // Level 2 cannot be made in a package that has no level 1. The run fails after the user
        // agreed to lose the drawing, and the drawing must still be there.
        Editor.packageGenerator.infoList[0].index = "2";
        Click("Create package");
        Answer("The drawing is in no package yet", "Create");
        Work();
        Hear("the package has only 0 levels before it");
        Assert.Single(Editor.editDrawCtrl.editInfo);

        Editor.packageGenerator.infoList[0].index = "1";
        Click("Create package");
        Answer("The drawing is in no package yet", "Create");
        Work();
        Assert.Single(PackageFiles.Read("Sky"));
    }

    [Fact]
    public void A_stop_between_two_levels_is_not_lost()
    {
        Start("Sky,1-3,18,5,0,False,3,5");
        // Waits for the gap in which one level is stored and the next has not begun; a stop made
        // there must still end the run with one level.
        StepUntil(() => Editor.isDone && PackageFiles.Edited.Length > 0);
        Editor.OnStopGenerator();
        Work();
        Hear("Package making was stopped.");
        Assert.Single(PackageFiles.Read("Sky"));
    }

    /// <summary>
    /// An unreadable range is found before any level is made, so even the good first row yields
    /// none. The other rows fail only when their turn comes, so level 1 is kept. In the second case
    /// three blocks of at most 5 cells cover 15 of 20 cells; in the third, levels 2 to 4 are
    /// missing.
    /// </summary>
    [Theory]
    [InlineData("Sky,2,16-x,4-6,1,False,3,5",
        "Row 2: The board size range is wrong. (input : 16-x) (package Sky, column BoardSize)", 0)]
    [InlineData("Sky,2,20,3-4,1,False,3,5", "Please change the values. 5/3/20", 1)]
    [InlineData("Sky,5,20,5,1,False,3,5", "Package Sky, level 5: the package has only 1 levels", 1)]
    public void A_bad_row_is_named_and_costs_no_level(string row, string message, int kept)
    {
        Start("Sky,1,18,5,0,False,3,5\n" + row);
        Work();
        Hear(message);
        Assert.Equal(kept, PackageFiles.Read("Sky").Count);
    }

    [Fact]
    public void A_level_that_cannot_be_saved_ends_the_run_as_a_failure()
    {
        ExpectError("Sky_package.txt");
        Directory.CreateDirectory(PackageFiles.PathOf("Sky")); // no file can take its place
        // Two levels are asked for, but the message names level 1: the run ends at the first
        // failed write.
        Start("Sky,1-2,18,5,0,False,3,5");
        Work();
        Hear("Package Sky, level 1: the file of the package could not be written.");
    }

    [Fact]
    public void A_row_that_never_works_out_is_given_up()
    {
        Editor.conditions.overlapBlockCount = 0; // there are only three blocks of two cells
        // A board of 10 cells needs five blocks of two cells, more than there are without repeats,
        // so the run gives up after 10 boards.
        Start("Sky,1,10,5,0,False,2,2");
        Work();
        Hear("Package Sky, level 1: none of 10 boards worked out.");
    }

    void Start(string sheet)
    {
        // The sheet must be written before "Apply Info" reads it, and loaded before the run
        // begins.
        Write("LevelGenerate/Info.csv", sheet);
        Click("Apply Info");
        Hear("The CSV file was loaded.");
        // The list on screen counts rows from 0, while error messages count them from 1.
        Assert.Contains(Sight.Texts, static text => text.Contains(" 0 : Index (", StringComparison.Ordinal));
        Click("Create package");
    }
}
