/*
 * Checks the level catalogue in resources/data, both as it stands and against the sheet in
 * resources/levels. The tests get their data from Shipped(), which reads and deserializes the file
 * anew at each call, so one test can spoil its copy without disturbing another. Comparisons are
 * made on serialized bytes or on whole files, so a difference in a single field is enough to fail.
 */
using Cellora.Levels;
using Cellora.Tools;

namespace Cellora.Game.Tests;

public sealed class ShippedLevelsTests
{
    static readonly CatalogueSheet sheet = new(Repository.Find("resources/levels"));

    [Fact]
    public void Every_level_can_be_played_and_no_player_is_locked_out() => Assert.Empty(CatalogueCheck.FindFaults(Shipped()));

    [Fact]
    public void A_level_is_made_again_alike_whatever_the_number_of_cores()
    {
        var novice = sheet.Packages[..1];
        var puzzles = new CatalogueMaker(novice, sheet.Boards).Make(cores: 3);

        // Build gets one puzzle array per package, in the order of the sheet. The packages after
        // the first get empty arrays, so nothing but packages[0] of the result can be compared.
        var again = Catalogue.Build(sheet, [puzzles[0], .. sheet.Packages.Skip(1).Select(_ => Array.Empty<Puzzle>())]);
        EditedPackages.PutInto(again, EditedPackages.Folder);

        Assert.Equal(DataBuilder.Serialize(Shipped().packages[0]), DataBuilder.Serialize(again.packages[0]));
    }

    [Fact]
    public void The_check_finds_what_would_spoil_the_game()
    {
        // Each kind of damage goes to a level of its own, so the path in a message tells which one
        // was found.
        var root = Shipped();
        var levels = root.packages[4].levels;
        levels[0].hinder = [levels[0].level[0][0]];
        levels[1].index[0] = levels[1].index[1];
        levels[3] = levels[2];
        levels[4].level[^1] = levels[4].level[0];
        Array.Clear(Named("RotateA").levels[0].rotateIndex!);
        // The query is lazy: the loop below changes unLockTarget while it runs, which works
        // because each package is tested before it is changed.
        var next = root.packages.Skip(1).Where(static package =>
            package is { isDaily: false, isRotateMode: false, unLockTarget: null or "Novice" });
        foreach (var package in next)
            (package.unLockCondition, package.unLockTarget) = ("packageClear", "RotateA");
        (Named("Basic2").unLockCondition, Named("Basic2").unLockTarget) = ("star", "9999");
        root.quests[2].cleartarget = "Novice,21";

        // With the faults joined by line breaks, the "\n" in an expectation pins the end of a
        // message and also needs another fault after it.
        var faults = string.Join('\n', CatalogueCheck.FindFaults(root));

        Assert.Contains("packages.Basic5.levels.0: the solution covers cell", faults);
        Assert.Contains("packages.Basic5.levels.1: the tray does not deal every piece", faults);
        Assert.Contains("the same level up to turning and mirroring: packages.Basic5.levels.2", faults);
        Assert.Contains("packages.Basic5.levels.4: a decoy is part of a solution", faults);
        Assert.Contains("packages.RotateA.levels.0: no block has to be turned", faults);
        Assert.Contains("Basic2 cannot tell how it opens", faults);
        Assert.Contains("Basic2 never opens\n", faults);
        Assert.Contains("ColorA never opens\n", faults); // the stars of Novice alone don't open the rotate mode
        Assert.Contains("a player who is stuck in Novice reaches only 1 of", faults);
        Assert.Contains("quest 3 can never be completed", faults);

        Data.Package Named(string name) => root.packages.Single(package => package.name == name);
    }

    [Fact]
    public void The_catalogue_without_a_variant_holds_the_same_levels() => Assert.Equal(
        File.ReadAllBytes(Repository.Find($"resources/data/{Catalogue.FileName}")),
        File.ReadAllBytes(Repository.Find($"resources/data/{Catalogue.FallbackName}")));

    static Data.Root Shipped() =>
        DataBuilder.Deserialize<Data.Root>(File.ReadAllBytes(Repository.Find($"resources/data/{Catalogue.FileName}")));
}
