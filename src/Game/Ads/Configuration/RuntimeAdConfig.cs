namespace Cellora.Ads;

/// <summary>
/// Lets a country have zones of its own, such as "InterstitialZone_DE" or, in a trial, "InterstitialZone_DE_B".
/// </summary>
static class RuntimeAdConfig
{
    static RuntimeAdConfig() => App.Resetting += () => (IsInterstitialVariantEnabled, InterstitialTestVariant) = (false, "");

    public static bool IsInterstitialVariantEnabled { get; private set; }

    public static string InterstitialTestVariant { get; private set; } = "";

    /// <summary>Before the platform's start.</summary>
    public static void EnableInterstitialVariantForCountry(string testVariant) =>
        (IsInterstitialVariantEnabled, InterstitialTestVariant) = (true, testVariant);
}
