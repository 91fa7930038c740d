namespace Cellora.Gallery;

/// <summary>What the player has on one computer, and must find there at the next start.</summary>
sealed record Holdings(int Stars, int Coins)
{
    public static Holdings OfNewcomer { get; } = new(0, 100);
}
