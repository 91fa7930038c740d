namespace Cellora.Ads;

/// <summary>How Audience Network may process data. False when it could not be told.</summary>
[Guarded(GuardFamily.Platform)]
static class AdSettings
{
    public static bool SetDataProcessingOptions(string[] dataProcessingOptions) => Set(dataProcessingOptions, null);

    public static bool SetDataProcessingOptions(string[] dataProcessingOptions, int country, int state) =>
        Set(dataProcessingOptions, (country, state));

    static bool Set(string[] options, (int, int)? region)
    {
        INetworkPrivacySwitches.Current?.SetDataProcessingOptions(options, region);
        return INetworkPrivacySwitches.Current != null;
    }
}
