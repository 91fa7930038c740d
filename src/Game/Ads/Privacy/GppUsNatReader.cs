namespace Cellora.Ads;

/// <summary>
/// Finds the US privacy choice in a string of the Global Privacy Platform. Our form writes only three different ones, so they are
/// compared whole instead of being decoded.
/// </summary>
static class GppUsNatReader
{
    public const string OptedOutGpp = "DBABL~BVQVAAAAAg";
    public const string NotOptedOutGpp = "DBABL~BVQqAAAAAg";
    public const string NotSelectedGpp = "DBABL~BAAAAAAAAg";

    /// <summary>Begins a string that has the national section and no other.</summary>
    public const string UsNatHeaderPrefix = "DBABL~";

    public static bool TryReadUsOptOut(string? gppString, out UsOptOutState state)
    {
        state = gppString switch
        {
            OptedOutGpp => UsOptOutState.OptedOut,
            NotOptedOutGpp => UsOptOutState.NotOptedOut,
            _ => UsOptOutState.Unknown,
        };
        if (state != UsOptOutState.Unknown)
            return true;
        if (gppString is not (null or NotSelectedGpp) && gppString.StartsWith(UsNatHeaderPrefix, StringComparison.Ordinal))
            R7NLogger.LogWarning($"GppUsNatReader :: UnknownGpp=[{gppString}]");
        return false;
    }
}
