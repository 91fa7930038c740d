namespace Cellora.Ads;

sealed class AdManagerVideoCallbackListener : AdListener
{
    public Action<bool>? OnAdClosed { get; set; }

    /// <summary>Hears every end of a show, not only the rewarded ones.</summary>
    public Action<Video.Result>? OnRewarded { get; set; }
}
