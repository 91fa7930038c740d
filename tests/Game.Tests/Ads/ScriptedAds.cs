using Cellora.Ads;

namespace Cellora.Game.Tests;

/// <summary>An ad network that does what the test says. Set it as <c>IAdSdk.Current</c> before the ads start.</summary>
sealed class ScriptedAds : IAdSdk
{
    /// <summary>Loads fail while it is false.</summary>
    public bool Fills { get; set; } = true;

    /// <summary>
    /// What the network does with an ad that is shown. Unless set, it opens and stays until the test closes it.
    /// </summary>
    public Action<ScriptedAd> OnShow { get; set; } = ad => ad.Open();

    public List<(string Unit, AdRequest Request)> Requests { get; } = [];
    public List<ScriptedAd> Delivered { get; } = [];
    public ScriptedAd? Shown { get; set; }
    public ScriptedAd? Banner { get; private set; }
    public AdRequestConfiguration? Configuration { get; private set; }
    public bool IsStarted { get; private set; }

    public bool IsAdInGameWindow => Shown is { IsVisible: true };

    public void RaiseAdEventsOnMainThread() { }
    public void PauseGameBehindAds() { }
    public void SetSound(float volume, bool isMuted) { }
    public int? GetBannerHeightInPixel(BannerFormat? format) => null;
    public IBannerView CreateBanner(string unitId, BannerFormat? format, bool onBottom) => Banner = new(this);

    public void SetRequestConfiguration(AdRequestConfiguration configuration) =>
        Configuration = IsStarted ? throw new InvalidOperationException("too late") : configuration;

    public void Initialize(Action<IReadOnlyList<AdapterStatus>> onDone)
    {
        IsStarted = true;
        onDone([new("scripted", true, 1, "")]);
    }

    public void LoadRewarded(string unitId, AdRequest request, Action<IFullScreenAd?, AdError?> onDone) =>
        LoadInterstitial(unitId, request, onDone);

    public void LoadInterstitial(string unitId, AdRequest request, Action<IFullScreenAd?, AdError?> onDone)
    {
        Requests.Add((unitId, request));
        if (Fills)
            Delivered.Add(new(this));
        onDone(Fills ? Delivered[^1] : null, Fills ? null : new("No fill", 3));
    }
}
