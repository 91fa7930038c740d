namespace Cellora.Ads;

/// <summary>The listener of a banner.</summary>
sealed class AdManagerCallbackListener : AdListener
{
    public Action<bool>? OnAdClosed { get; set; }

    public Action<bool>? OnRewarded { get; set; }
}
