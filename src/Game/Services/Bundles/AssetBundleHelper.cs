using Cellora.Net;

namespace Cellora.Services;

/// <summary>
/// Bundles ship with the game, and the cloud may have newer editions of them. Those are downloaded into a cache, and a load takes
/// whichever file is newer. Initialize first, with or without the cloud.
/// </summary>
static partial class AssetBundleHelper
{
    static AssetBundleVersionCatalog? localVersionCatalog;

    static AssetBundleHelper() => App.Resetting += () =>
    {
        UnloadAll();
        AssetBundleVersions.Clear();
        (Storage, Database, localVersionCatalog) = (new DummyStorage(), new DummyDatabase(), null);
    };

    [ReceiveInterface(ReceiveInterfaceLoadType.InitializeOnLoad, ReceiveInterfaceLoadType.AfterSceneLoad)]
    public static IStorage Storage { get; set; } = new DummyStorage();

    [ReceiveInterface(ReceiveInterfaceLoadType.InitializeOnLoad, ReceiveInterfaceLoadType.AfterSceneLoad)]
    public static IDatabase Database { get; set; } = new DummyDatabase();

    /// <summary>Those that are loaded. One that failed is nothing here, and isn't tried again until unloaded.</summary>
    public static Dictionary<string, AssetBundle?> AssetBundles { get; } = [];

    /// <summary>The edition that each bundle's last load chose.</summary>
    public static Dictionary<string, int> AssetBundleVersions { get; } = [];

    static string CacheFolder => Path.Combine(Device.DataFolder, "AssetBundleCaches");

    public static int GetAssetBundleVersion(string bundleName) => AssetBundleVersions.GetValueOrDefault(bundleName);

    public static string GetCurrentRuntimePlatformString() => ApplicationUtil.IsRuntimeWindowsStore ? Literals.WSAPlayer
        : ApplicationUtil.IsRuntimeWindows ? Literals.WindowsPlayer
        : ApplicationUtil.IsRuntimeOSX ? Literals.OSXPlayer
        : ApplicationUtil.IsRuntimeIOS ? Literals.IPhonePlayer
        : ApplicationUtil.IsRuntimeLinux ? Literals.LinuxPlayer : Literals.Android;

    public static string GetLocalPath(string platformString, string bundleName) =>
        BundleNames.PathIn(Resources.Folder, $"{Literals.FolderOf(platformString)}/{bundleName}");

    public static string GetCachePath(string bundleName) => BundleNames.PathIn(CacheFolder, bundleName);

    public static string GetRemotePath(string bundleName, string platformString, int version) => FormattableString.Invariant(
        $"Assets/{Literals.FolderOf(platformString)}/{bundleName.ChangeForbiddenChar()}/ver_{version}");

    public static void InitializeOffline()
    {
        Log.Info("Initialize Offline");
        localVersionCatalog ??= ReadLocalCatalog();
    }

    /// <summary>From now on the shipped editions are loaded again.</summary>
    public static void RemoveCache()
    {
        foreach (var name in (localVersionCatalog ??= ReadLocalCatalog()).GetBundleNames())
        {
            AssetBundleVersionHelper.SetUserVersion(name, 0);
            UnloadAssetBundleIfLoaded(name, false); // Windows deletes no open file
        }
        if (Directory.Exists(CacheFolder))
            Directory.Delete(CacheFolder, recursive: true);
    }

    static AssetBundleVersionCatalog ReadLocalCatalog() =>
        AssetBundleVersionHelper.LoadLocalVersionData(GetCurrentRuntimePlatformString());

    static int ShippedVersion(string bundleName) =>
        localVersionCatalog?.GetHighestAvailableVersion(bundleName, includeTestVersion: true)
        ?? throw new InvalidOperationException("Call InitializeAsync or InitializeOffline before a bundle is loaded.");
}
