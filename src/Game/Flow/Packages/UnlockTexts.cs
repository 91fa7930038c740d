/*
 * Puts a package's unlock condition into words, asking UnLockReporter for the stars or the package
 * to clear and, for the row, PackageShelves whether it can be bought. The first case that fits
 * wins, and the special offer is what remains.
 */
using Cellora.Data;

namespace Cellora.Flow;

/// <summary>How a locked package opens, in words.</summary>
static class UnlockTexts
{
    /// <summary>For its row. A number of stars stands behind a star there.</summary>
    public static string Short(Package package) => UnLockReporter.StarsToCollect(package) switch
    {
        { } stars when PackageShelves.CanBeBought(package) => $"{Digits.Group(stars)} to open, or buy it now",
        { } stars => $"{Digits.Group(stars)} to open",
        _ when UnLockReporter.PackageToClear(package) is { } before => $"Complete {before.display} to open",
        _ when PackageShelves.CanBeBought(package) => "Buy it to open",
        _ => "Opens with a special offer",
    };

    /// <summary>
    /// Looks for a named package before it looks for stars, the reverse of Short, and doesn't
    /// mention buying. The condition "star" with the target "30" gives "Collect 30 stars", as long
    /// as no package is named "30".
    /// </summary>
    public static string Long(Package package) =>
        UnLockReporter.PackageToClear(package) is { } before ? $"Complete the {before.display} package\nto play this package!"
        : UnLockReporter.StarsToCollect(package) is { } stars ? $"Collect {Digits.Group(stars)} stars\nto play this package!"
        : "This package opens with a special offer.";
}
