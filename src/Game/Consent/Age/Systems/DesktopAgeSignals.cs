namespace Cellora.Consent;

/// <summary>
/// A desktop knows nobody's age, and says so at once. If nothing answered, every player would count as a minor.
/// </summary>
sealed class DesktopAgeSignals : IAgeSignals
{
    public bool Connect(StoreType store) => true;

    public void CheckAgeSignals(ProxyCallback callback) => callback.onUnknown("UNKNOWN");
}
