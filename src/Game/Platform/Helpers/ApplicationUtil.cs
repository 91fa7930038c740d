namespace Cellora;

/// <summary>Which store the build is for, and which system it runs on.</summary>
static class ApplicationUtil
{
    static ApplicationUtil() => App.Resetting += () => PretendedSystem = null;

    /// <summary>Lets tests take the ways of another system: "Android", "iOS", "macOS", "Linux" or "Windows".</summary>
    public static string? PretendedSystem { get; set; }

    public static bool HasNotStore => PlatformContext.StoreType == StoreType.None;
    public static bool IsAppleStore => PlatformContext.StoreType == StoreType.AppleStore;
    public static bool IsGoogleStore => PlatformContext.StoreType == StoreType.GoogleStore;
    public static bool IsAmazonStore => PlatformContext.StoreType == StoreType.AmazonStore;
    public static bool IsMacAppStore => PlatformContext.StoreType == StoreType.MacAppStore;
    public static bool IsWindowsStore => PlatformContext.StoreType == StoreType.WindowsStore;
    public static bool IsWindowsStandAlone => PlatformContext.StoreType == StoreType.WindowsStandAlone;
    public static bool IsLinuxStandAlone => PlatformContext.StoreType == StoreType.LinuxStandAlone;

    // One build runs on every system, so what it was built for is what it runs on.
    public static bool IsAndroid => IsRuntimeAndroid;
    public static bool IsIOS => IsRuntimeIOS;
    public static bool IsOSX => IsRuntimeOSX;
    public static bool IsLinux => IsRuntimeLinux;
    public static bool IsWindows => IsRuntimeWindows;

    public static bool IsRuntimeAndroid => RunsOn("Android");
    public static bool IsRuntimeIOS => RunsOn("iOS");
    public static bool IsRuntimeOSX => RunsOn("macOS");
    public static bool IsRuntimeLinux => RunsOn("Linux");
    public static bool IsRuntimeWindows => RunsOn("Windows");

    public static bool IsRuntimeGoogleStore => IsRuntimeAndroid && IsGoogleStore;
    public static bool IsRuntimeAmazonStore => IsRuntimeAndroid && IsAmazonStore;
    public static bool IsRuntimeAppleStore => IsRuntimeIOS && IsAppleStore;
    public static bool IsRuntimeMacAppStore => IsRuntimeOSX && IsMacAppStore;
    public static bool IsRuntimeWindowsStore => IsRuntimeWindows && IsWindowsStore;

    static bool RunsOn(string system) =>
        PretendedSystem == null ? OperatingSystem.IsOSPlatform(system) : PretendedSystem == system;
}
