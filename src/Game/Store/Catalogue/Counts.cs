namespace Cellora.Store;

/// <summary>
/// The arithmetic of holdings. The largest number and all negative ones mean "without limit", so no sum may end there.
/// </summary>
static class Counts
{
    public const int Unlimited = int.MaxValue;
    public const int Most = Unlimited - 1;

    public static bool IsUnlimited(int count) => count is Unlimited or < 0;

    /// <summary>A holding without limit stays as it is.</summary>
    public static int Add(int held, int change) => IsUnlimited(held) ? held : (int)Math.Clamp((long)held + change, 0, Most);
}
