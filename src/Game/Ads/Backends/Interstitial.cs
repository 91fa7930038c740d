namespace Cellora.Ads;

/// <summary>The full-screen ad of an ad network. A network plugs in through <see cref="CreateInstance"/>.</summary>
[Guarded(GuardFamily.Platform)]
abstract class Interstitial : FullScreenBackend<Interstitial.Result>
{
    static Interstitial() => App.Resetting += () => CreateInstance = null;

    public delegate Interstitial? CreateInstanceEvent(string stype, string key1, string[] pID);

    /// <summary>Of several handlers the last one counts.</summary>
    public static event CreateInstanceEvent? CreateInstance;

    public enum Result
    {
        /// <summary>Closed after the player had clicked on it.</summary>
        CLICKED,
        CLOSED,
        SHOW_FAILED,

        /// <summary>The rules refused it; it was never tried.</summary>
        NOT_POSSIBLE_TO_SHOW,
        NOT_LOADED,
    }

    public AdManager.AdType AdType => AdManager.AdType.INTERSTITIAL;

    protected AdManagerInterstitialCallbackListener AdmanagerCallback { get; } = new();

    public static Interstitial? Create(string? stype, string? key1, string[]? pID) =>
        AdFactory.HasNames(stype, key1) && AdFactory.HasPlacements(pID)
            ? CreateInstance?.Invoke(stype, key1, pID) ?? AdFactory.Unknown<Interstitial>($"{stype} or key {key1}")
            : null;

    public bool IsLoaded(string zone) => IsLoadedImpl(zone);

    protected static void RegisterClosedCallbackSafeResolver(Action<Result> callback, Result result, float delay) =>
        AdManagerInterstitialClosedCallbackSafeResolver.SetCallback(callback, result, delay);

    protected abstract bool IsLoadedImpl(string zone);
}
