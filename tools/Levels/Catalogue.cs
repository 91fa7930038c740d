using System.Globalization;
using Cellora.Data;

namespace Cellora.Levels;

/// <summary>Puts the levels into the form in which the game ships them.</summary>
public static class Catalogue
{
    public const string FileName = "Data.Root.MASTER.bin.bytes";

    public static Root Build(CatalogueSheet sheet, Puzzle[][] puzzles)
    {
        var packages = sheet.Packages.Select((plan, i) => (plan.Kind, Package: Build(plan, puzzles[i]))).ToLookup(made => made.Kind == "round");
        var root = new Root
        {
            packages = [.. packages[false].Select(made => made.Package)],
            multipackages = [.. packages[true].Select(made => made.Package)],
            quests = sheet.Quests,
        };
        root.SetKeys();
        return root;
    }

    static Package Build(PackagePlan plan, Puzzle[] puzzles) => new()
    {
        author = "Cellora",
        name = plan.Name,
        display = plan.Display,
        desc = plan.Description,
        unLockCondition = plan.Unlock == "" ? null : int.TryParse(plan.Unlock, CultureInfo.InvariantCulture, out _) ? "star" : "packageClear",
        unLockTarget = plan.Unlock == "" ? null : plan.Unlock,
        iap = plan.Kind == "store" ? "package_" + plan.Name.ToLowerInvariant() : null,
        achieveKey = "com.corvane.ap.cellora.achievement." + plan.Name.ToLowerInvariant(),
        isRotateMode = plan.Kind == "rotate",
        isDaily = plan.Kind == "daily",
        levels = [.. puzzles.Select((puzzle, number) => Build(puzzle, number, plan.IsHard(number + 1)))],
    };

    static Level Build(Puzzle puzzle, int number, bool isHard) => new()
    {
        author = "Cellora",
        num = number,
        level = puzzle.Pieces,
        width = puzzle.Width,
        height = puzzle.Height,
        blockcount = puzzle.Blocks,
        index = puzzle.Index,
        hinder = [],
        isRotate = puzzle.Rotates,
        isFake = isHard,
        rotateIndex = puzzle.Turns,
    };
}
