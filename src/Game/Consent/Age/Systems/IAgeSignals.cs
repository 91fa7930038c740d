namespace Cellora.Consent;

/// <summary>
/// The store's or the system's knowledge of the player's age. Each request is answered through one of the callback's methods, on
/// any thread; iOS sends a message to the <see cref="AgeiOSListener"/> instead.
/// </summary>
interface IAgeSignals
{
    static IAgeSignals() => App.Resetting += () => Current = new DesktopAgeSignals();

    static IAgeSignals Current { get; set; } = new DesktopAgeSignals();

    /// <summary>False when it has no request for this store.</summary>
    bool Connect(StoreType store);

    void CheckAgeSignals(ProxyCallback callback);

    /// <summary>This store has to be told where on the device its data lies.</summary>
    void CheckAgeSignalsAmazon(ProxyCallback callback, string path, string authority) => CheckAgeSignals(callback);
}
