/*
 * Plays a full-screen ad or a banner whose course the test decides. ScriptedAds creates it and
 * receives it back through OnShow when the game shows it; the test then calls Open, Reward and
 * Close in the order it wants.
 */
using Cellora.Ads;

namespace Cellora.Game.Tests;

/// <summary>An ad of <see cref="ScriptedAds"/>, of any kind.</summary>
sealed class ScriptedAd(ScriptedAds network) : IFullScreenAd, IBannerView
{
    Action? onRewarded;
    IBannerEvents? bannerListener;

    public IFullScreenAdEvents? Listener { get; set; }
    public AdResponseInfo ResponseInfo { get; } = new("r1", "adapter", new("s1", "source", "class", "i1", "instance", 7));
    public bool CanShow { get; set; } = true;
    public bool IsVisible { get; private set; }
    public bool IsDestroyed { get; private set; }

    /// <summary>
    /// Explicit, because both interfaces have a Listener, each of another type.
    /// </summary>
    IBannerEvents? IBannerView.Listener { get => bannerListener; set => bannerListener = value; }

    public void Load(AdRequest request) => bannerListener?.OnBannerAdLoaded();
    public void Show() => IsVisible = true;
    public void Hide() => IsVisible = false;
    public void Destroy() => (IsDestroyed, IsVisible) = (true, false);
    public void Reward() => onRewarded?.Invoke();

    public void Show(Action? onRewarded)
    {
        (this.onRewarded, network.Shown) = (onRewarded, this);
        // Comes after the callback is stored, since OnShow may reward the ad at once.
        network.OnShow(this);
    }

    public void Open()
    {
        Show();
        Listener?.OnAdFullScreenContentOpened();
    }

    public void Close()
    {
        // Hidden before the listener hears of it, so that IsAdInGameWindow is already false in the
        // handler.
        Hide();
        Listener?.OnAdFullScreenContentClosed();
    }
}
