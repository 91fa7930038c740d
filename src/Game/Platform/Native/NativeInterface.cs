namespace Cellora;

/// <summary>The one door to the system that the game runs on: what it knows.</summary>
[Guarded(GuardFamily.Platform)]
static partial class NativeInterface
{
    static INativeInterface impl = new DesktopExt();
    static string? currentLocaleID;

    static NativeInterface() => App.Resetting += () => Use(new DesktopExt());

    /// <summary>Asks another system from now on.</summary>
    public static void Use(INativeInterface system) => (impl, currentLocaleID) = (system, null);

    public static bool IsMusicPlaying() => impl.IsMusicPlaying();

    /// <summary>The player's country, asked for until there is an answer.</summary>
    public static string GetCurrentLocaleID()
    {
        if (string.IsNullOrEmpty(currentLocaleID))
            currentLocaleID = impl.GetCurrentLocaleID();
        return currentLocaleID;
    }

    public static string GetBundleVersion() => impl.GetBundleVersion();

    public static int GetBundleVersionCode() => impl.GetBundleVersionCode();

    public static string GetBundleIdentifier() => PlatformContext.ConfigurationTable.bundle;

    /// <summary>Names this installation to all services, and says nothing about the device.</summary>
    public static string VendorIdentifier() => impl.VendorIdentifier();

    /// <summary>In percent.</summary>
    public static int GetMediaVolume() => impl.GetMediaVolume();

    public static void SetMediaVolume(int volume)
    {
        Assertion.Check(volume >= 0, "NativeInterface.SetMediaVolume volume instance is less than 0");
        impl.SetMediaVolume(volume);
    }

    public static float GetUsedMemoryByMegabytes() => impl.GetUsedMemoryByMegabytes();

    /// <summary>The same here: no memory is shared with other games.</summary>
    public static float GetRSSMemoryByMegabytes() => GetUsedMemoryByMegabytes();

    public static float GetTotalMemoryByMegabytes() => impl.GetTotalMemoryByMegabytes();

    public static float GetAvailableMemoryByMegabytes() => impl.GetAvailableMemoryByMegabytes();
}
