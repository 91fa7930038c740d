/*
 * Gives the trigger level that the server has stored, or else a default that depends on the
 * publisher: 10 for "corvane", 100 for the others.
 */
namespace Cellora.Ads;

sealed class InterstitialTriggerLevelSetting() : RemoteNumberSetting("Interstitial Trigger Level")
{
    const string InterstitialTriggerLevelKey = "admanager_interstitial_trigger_level";
    const int DefaultR7NInterstitialTriggerLevel = 100;
    const int DefaultCorvaneInterstitialTriggerLevel = 10;

    public override int Value
    {
        // The default is worked out at each read and not stored, so it gives way as soon as the
        // server has set a number.
        get => Preferences.GetInt(InterstitialTriggerLevelKey, DefaultOfPublisher);
        set => Saved.Set(InterstitialTriggerLevelKey, value);
    }

    static int DefaultOfPublisher =>
        PlatformContext.ConfigurationTable.pubid == "corvane"
            ? DefaultCorvaneInterstitialTriggerLevel
            : DefaultR7NInterstitialTriggerLevel;

    public bool ApplyRemote(RemotePromotion remote) => ApplyRemote(remote.interstitialTriggerLevel);
}
