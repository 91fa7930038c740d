namespace Cellora.Ads;

/// <summary>What interstitials and videos have in common: a network loads one, shows it, and says how that ended.</summary>
abstract class FullScreenBackend<TResult>
{
    public enum Status
    {
        None,
        Init,
        Loading,
        Loaded,
        Show,
    }

    public bool IsLoadable => IsLoadableImpl();

    public abstract void Initialize();

    /// <param name="onLoaded">Also hears of later loads that bring no callback of their own.</param>
    public abstract void Load(Action<bool>? onLoaded = null);

    /// <summary>True is the promise that <paramref name="onClosed"/> will be called.</summary>
    public abstract bool Show(string zone, Action? onShown, Action<TResult>? onClosed);

    public abstract void Destroy();

    public abstract string? GetNetworkAdapterName();

    protected abstract bool IsLoadableImpl();
}
