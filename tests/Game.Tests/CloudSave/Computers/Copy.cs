namespace Cellora.Game.Tests;

/// <summary>
/// One copy of the progress, on a computer or on the server. Each purchase brings a power of two, so the coins themselves tell
/// which purchases they hold.
/// </summary>
/// <param name="levels">How many are cleared in each package.</param>
sealed class Copy(IReadOnlyList<int> levels, int coins)
{
    public const int MostPurchases = 22;

    const int FirstPurchase = 128; // more than a newcomer has

    readonly HashSet<string> wins =
    [
        .. levels.SelectMany(static (count, package) =>
            Enumerable.Range(1, count).Select(level => FormattableString.Invariant($"level {level} of package {package}"))),
        .. Enumerable.Range(0, MostPurchases).Select(CoinsOf).Where(bought => (coins & bought) != 0)
            .Select(static bought => FormattableString.Invariant($"{bought} coins")),
    ];

    public static Copy Empty { get; } = new([], 0);

    /// <summary>What the choice shows of it.</summary>
    public Holdings Figures { get; } = new(levels.Sum(), coins);

    public static int CoinsOf(int purchase) => FirstPurchase << purchase;

    public Copy WithCoins(int count) => new(levels, count);

    public bool IsLike(Copy other) => Figures == other.Figures && wins.SetEquals(other.wins);

    public IReadOnlyList<string> MissingIn(Copy other) => [.. wins.Except(other.wins)];

    public override string ToString() => FormattableString.Invariant($"{Figures.Stars} stars and {Figures.Coins} coins");
}
