namespace Cellora.Play;

/// <summary>What the number of moves says about how a player fares with a level.</summary>
static class Effort
{
    const int OfferEvery = 6;

    /// <summary>Up to 1 for a clear without a wasted move, then up to 99; from -99 for giving up at once to -1.</summary>
    public static float Score(int moves, int blocks, bool isSuccess)
    {
        var ratio = (float)moves / Math.Max(blocks, 1);
        if (!isSuccess)
            return Math.Clamp(-MathF.Truncate(99 - 20 * ratio), -99, -1);
        return ratio <= 1 ? ratio : MathF.Truncate(Math.Min(3 * ratio, 99));
    }

    /// <summary>After twice the moves that the level needs, and then every now and again.</summary>
    public static bool DeservesFreeHint(int moves, int realBlocks) =>
        moves == 2 * realBlocks || moves > 2 * realBlocks && moves % OfferEvery == 0;
}
