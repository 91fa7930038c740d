namespace Cellora.Shop;

/// <summary>Where the director reports the player's sound setting for ads. No ad network takes it: nothing is muted.</summary>
static class AdsVolume
{
    static bool isInitialized;

    static AdsVolume() => App.Resetting += () => isInitialized = false;

    public static void Initialize() => isInitialized = true;

    /// <summary>Whether ads now sound as asked, which they only do when they may be heard.</summary>
    public static bool SetAdsMuted(bool mute) => isInitialized && !mute;
}
