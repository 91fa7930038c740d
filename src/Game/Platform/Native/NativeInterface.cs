namespace Cellora;

/// <summary>The one door to the system that the game runs on: what it knows.</summary>
[Guarded(GuardFamily.Platform)]
static partial class NativeInterface
{
    static NativeInterfaceBase? impl;
    static string? currentLocaleID;

    static NativeInterface() => App.Resetting += () => Use(null);

    /// <summary>Chosen at the first question.</summary>
    static NativeInterfaceBase Impl => impl ??= IAndroid.Current is { } phone ? new AndroidExt(phone) : new DesktopExt();

    /// <summary>Asks another system from now on; without one the game finds its own again.</summary>
    public static void Use(NativeInterfaceBase? system) => (impl, currentLocaleID, displayMetrics) = (system, null, null);

    public static bool IsMusicPlaying() => Impl.IsMusicPlaying();

    /// <summary>The player's country, asked for until there is an answer.</summary>
    public static string GetCurrentLocaleID()
    {
        if (string.IsNullOrEmpty(currentLocaleID))
            currentLocaleID = Impl.GetCurrentLocaleID();
        return currentLocaleID;
    }

    public static string GetBundleVersion() => Impl.GetBundleVersion();

    public static int GetBundleVersionCode() => Impl.GetBundleVersionCode();

    public static string GetBundleIdentifier() => Impl.GetBundleIdentifier();

    /// <summary>Names this installation to all services, and says nothing about the device.</summary>
    public static string VendorIdentifier() => Impl.VendorIdentifier();

    /// <inheritdoc cref="NativeInterfaceBase.AdvertiserIdentifier"/>
    public static string AdvertisingId() => Impl.AdvertiserIdentifier();

    /// <summary>What the device tells advertisers; a random text where that is nothing.</summary>
    public static string AdvertiserIdentifier() =>
        AdvertisingId() is var id && id != NativeInterfaceBase.NoAdvertisingId ? id : Profile.UUID;

    /// <inheritdoc cref="NativeInterfaceBase.StaticAdvertiserIdentifier"/>
    public static string StaticAdvertiserIdentifier() => Impl.StaticAdvertiserIdentifier();

    /// <summary>In percent.</summary>
    public static int GetMediaVolume() => Impl.GetMediaVolume();

    public static void SetMediaVolume(int volume)
    {
        Assertion.Check(volume >= 0, "NativeInterface.SetMediaVolume volume instance is less than 0");
        Impl.SetMediaVolume(volume);
    }

    public static float GetUsedMemoryByMegabytes() => Impl.GetUsedMemoryByMegabytes();

    /// <inheritdoc cref="NativeInterfaceBase.GetRSSMemoryByMegabytes"/>
    public static float GetRSSMemoryByMegabytes() => Impl.GetRSSMemoryByMegabytes();

    public static float GetTotalMemoryByMegabytes() => Impl.GetTotalMemoryByMegabytes();

    public static float GetAvailableMemoryByMegabytes() => Impl.GetAvailableMemoryByMegabytes();
}
