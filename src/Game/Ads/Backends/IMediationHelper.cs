namespace Cellora.Ads;

/// <summary>What the back-ends of one ad network have in common.</summary>
interface IMediationHelper
{
    /// <summary>
    /// An ad lies over the game while that runs on. On a phone it has a screen of its own, and the game is paused.
    /// </summary>
    bool IsAdInGameWindow => false;

    void Initialize();

    void SetAdsMuted(bool muted);

    int GetBannerHeightInPixel(AdSize adSize);
}
