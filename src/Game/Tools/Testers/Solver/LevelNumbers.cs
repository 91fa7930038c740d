namespace Cellora.Tools;

/// <summary>
/// For the testers, levels count from 1 through all packages, in the catalogue's order. Daily puzzles have no number.
/// </summary>
static class LevelNumbers
{
    public static int Last => All.Count();

    static IEnumerable<(Data.Package Package, Data.Level Level)> All => DataContainer.Data.packages
        .Where(static package => !package.isDaily)
        .SelectMany(static package => package.levels, static (package, level) => (package, level));

    public static (Data.Package Package, Data.Level Level)? Find(int number) =>
        All.ElementAtOrDefault(number - 1) is { Level: not null } found ? found : null;

    /// <summary>0 for a level that has none.</summary>
    public static int Of(Data.Level? level) => All.Select(static entry => entry.Level).ToList().IndexOf(level!) + 1;
}
