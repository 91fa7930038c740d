namespace Cellora;

/// <summary>What stands around texts that are wrapped for the log.</summary>
static class GlobalLogWrapper
{
    static GlobalLogWrapper() => App.Resetting += Reset;

    public static string? Prefix { get; set; }

    public static string? Postfix { get; set; }

    public static void Reset() => (Prefix, Postfix) = (null, null);
}
