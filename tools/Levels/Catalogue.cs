/*
 * Turns the sheet's rows and the finished puzzles into the data tree that the game loads. The
 * public Build pairs each plan with its puzzles, a private overload makes the package from them
 * and another makes each level. The packages are then split by kind into two lists, and the keys
 * are set last, when the tree is complete.
 */
using Cellora.Data;
using Cellora.Tools;

namespace Cellora.Levels;

/// <summary>Puts the levels into the form in which the game ships them.</summary>
static class Catalogue
{
    public const string FileName = "Data.Root.MASTER.bin.bytes";

    /// <summary>What the game plays when it has no variant, or misses the one it wants: the same levels.</summary>
    public const string FallbackName = "Data.Root.bin.bytes";

    const string Author = "Cellora";

    public static Root Build(CatalogueSheet sheet, Puzzle[][] puzzles)
    {
        // Zip pairs by position, so the puzzles must come in the order of the sheet's rows; a
        // surplus on either side would be dropped without an error. The filters below rely on the
        // same order.
        var packages = sheet.Packages.Zip(puzzles, Build).ToArray();
        var root = new Root
        {
            packages = [.. packages.Where((_, i) => sheet.Packages[i].Kind != "round")],
            multipackages = [.. packages.Where((_, i) => sheet.Packages[i].Kind == "round")],
            quests = sheet.Quests,
        };
        root.SetKeys();
        return root;
    }

    /// <summary>
    /// An unlock of "30" becomes the condition "star", one of "Novice" becomes "packageClear", and
    /// an empty one leaves condition and target null.
    /// </summary>
    static Package Build(PackagePlan plan, Puzzle[] puzzles) => new()
    {
        author = Author,
        name = plan.Name,
        display = plan.Display,
        desc = plan.Description,
        unLockCondition = plan.Unlock == "" ? null : char.IsDigit(plan.Unlock[0]) ? "star" : "packageClear",
        unLockTarget = plan.Unlock == "" ? null : plan.Unlock,
        iap = plan.Kind == "store" ? "package_" + plan.Name.ToLowerInvariant() : null,
        achieveKey = "com.corvane.ap.cellora.achievement." + plan.Name.ToLowerInvariant(),
        isRotateMode = plan.Kind == "rotate",
        isDaily = plan.Kind == "daily",
        levels = [.. puzzles.Select(Build)],
    };

    /// <summary>
    /// The number is the position that Select passes, so it starts at 0, while plans count levels
    /// from 1. Six pieces for five blocks mean a decoy, which sets isFake.
    /// </summary>
    static Level Build(Puzzle puzzle, int number) => new()
    {
        author = Author,
        num = number,
        level = puzzle.Pieces,
        width = puzzle.Width,
        height = puzzle.Height,
        blockcount = puzzle.Blocks,
        index = puzzle.Index,
        hinder = [],
        isRotate = puzzle.Rotates,
        isFake = puzzle.Blocks < puzzle.Pieces.Length,
        rotateIndex = puzzle.Turns,
    };
}
