namespace Cellora.Ads;

/// <summary>Starts the social network's library, where there is one, and switches it to limited data use once.</summary>
[Guarded(GuardFamily.Platform)]
static class FacebookInitializer
{
    const string DoneKey = "R7NPlatform_FacebookLduFlagEnabled";

    public static void Initialize()
    {
        if (IFacebookSdk.Current is not { } sdk)
            return;
        if (sdk.IsInitialized)
            sdk.ActivateApp();
        else
            sdk.Init(sdk.ActivateApp);
    }

    /// <summary>Waits for whoever starts the library.</summary>
    public static async Task EnableLimitedDataUse()
    {
        if (IFacebookSdk.Current is not { } sdk)
            return;
        if (Preferences.Has(DoneKey))
        {
            Log.Info("FacebookSDK LDU already enabled");
            return;
        }
        if (!sdk.IsInitialized)
        {
            Log.Info("FacebookSDK ready for FB.Init");
            await Frames.Until(() => sdk.IsInitialized);
        }
        sdk.SetDataProcessingOptions(["LDU"], 0, 0);
        Preferences.Set(DoneKey, 1);
        Log.Info("FacebookSDK LDU enabled");
    }
}
