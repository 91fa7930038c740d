namespace Cellora.Analytics;

/// <summary>How the log of offers spells its choices.</summary>
static class ExtString
{
    public static string ToLowerString(this Classification type) => type.ToString().ToLowerInvariant();

    public static string ToLowerString(this How type) => type.ToString().ToLowerInvariant();
}
