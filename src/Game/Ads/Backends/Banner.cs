namespace Cellora.Ads;

/// <summary>The strip of an ad network. A network plugs in through <see cref="CreateInstance"/>.</summary>
[Guarded(GuardFamily.Platform)]
abstract class Banner
{
    const string TAG = "Banner";

    static Banner() => App.Resetting += () => CreateInstance = null;

    public delegate Banner? CreateInstanceEvent(string stype, bool bannerOnBottom, string key1, AdSize bannerSize);

    /// <summary>Of several handlers the last one counts.</summary>
    public static event CreateInstanceEvent? CreateInstance;

    public AdManager.AdType AdType => AdManager.AdType.BANNER;

    public bool BannerOnBottom { get; private set; } = true;

    public bool IsLoaded => IsLoadedImpl();

    public bool IsLoadable => IsLoadableImpl();

    public bool IsVisible => IsVisibleImpl();

    public bool IsHidden => IsHiddenImpl();

    protected AdManagerCallbackListener AdmanagerCallback { get; } = new();

    public static Banner? Create(string? stype, string? key1, AdSize bannerSize, bool bannerOnBottom)
    {
        if (!AdFactory.HasNames(stype, key1, "Fail - "))
            return null;
        if (CreateInstance?.Invoke(stype, bannerOnBottom, key1, bannerSize) is not { } banner)
            return AdFactory.Unknown<Banner>(stype);
        banner.BannerOnBottom = bannerOnBottom;
        R7NLogger.Log($"{TAG} :: {banner.GetType().Name}] Banner.Create");
        return banner;
    }

    public abstract void Initialize();

    /// <param name="callback">Also hears of later loads that bring none of their own.</param>
    public abstract void Load(Action<bool>? callback = null);

    public abstract void Reload();

    public abstract int GetBannerHeightInPixel();

    public abstract void Show();

    public abstract void Hide();

    /// <summary>It can be initialised and loaded again afterwards.</summary>
    public abstract void Destroy();

    protected abstract bool IsVisibleImpl();

    protected abstract bool IsLoadableImpl();

    protected abstract bool IsLoadedImpl();

    protected abstract bool IsHiddenImpl();
}
