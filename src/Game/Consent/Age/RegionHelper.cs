namespace Cellora.Consent;

static class RegionHelper
{
    public static string CurrentLocale() => NativeInterface.GetCurrentLocaleID();

    /// <summary>Whether the player lives in one of these countries.</summary>
    public static bool IsTarget(IEnumerable<string>? countries) =>
        CurrentLocale() is { Length: > 0 } country && countries?.Contains(country, StringComparer.OrdinalIgnoreCase) == true;
}
