namespace Cellora.Ads;

/// <summary>
/// Switches Audience Network to limited data use: once for an installation, and again at the next start if that failed.
/// </summary>
static class AdSettingSender
{
    const string DoneKey = "R7NPlatform_AudienceNetworkLduFlagEnabled";

    public static void EnableLimitedDataUse()
    {
        if (Preferences.Has(DoneKey))
            Log.Info("Promotion LDU already enabled");
        else if (AdSettings.SetDataProcessingOptions(["LDU"], 0, 0))
        {
            Preferences.Set(DoneKey, 1);
            Log.Info("Promotion LDU enabled");
        }
    }
}
