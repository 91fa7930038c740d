namespace Cellora.Flow;

/// <summary>The waits of the start, in seconds. They give a phone's services time to come up, so a desktop has none.</summary>
static class BootWaits
{
    public static bool IsPhone =>
        PlatformContext.StoreType is StoreType.GoogleStore or StoreType.AppleStore or StoreType.AmazonStore;

    public static float BeforePlatform => Seconds("BootWaitMilliseconds", onPhones: 4000);

    /// <summary>The least that the gauge takes from empty to full.</summary>
    public static float GaugeFill => Seconds("BootGaugeMilliseconds", onPhones: 1000);

    static float Seconds(string setting, int onPhones) => Configuration.Get(setting, IsPhone ? onPhones : 0) / 1000f;
}
