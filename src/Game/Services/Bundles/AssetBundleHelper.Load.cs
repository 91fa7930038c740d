/*
 * Chooses between the cached and the shipped file of a bundle by version, opens it and turns a
 * failure to open into null. GetOrLoadAssetBundle keeps its result in the shared table, while the
 * other loads leave theirs to the caller. A load that has to choose needs the local catalogue
 * first, because asking for the shipped version throws without it.
 */
using Cellora.Net;

namespace Cellora.Services;

// Opening bundles. One that can't be opened is logged, and is nothing.
partial class AssetBundleHelper
{
    public static AssetBundle? GetOrLoadAssetBundle(string bundleName)
    {
        if (AssetBundles.TryGetValue(bundleName, out var bundle))
            return bundle;
        bundle = ChooseCached(bundleName) ? LoadCachedAssetBundle(bundleName) : LoadLocalAssetBundle(bundleName);
        return AssetBundles[bundleName] = bundle;
    }

    /// <summary>Always opens it anew, and leaves it to the caller.</summary>
    public static Task<AssetBundle?> LoadAssetBundleAsync(string bundleName) =>
        ChooseCached(bundleName) ? LoadCachedAssetBundleAsync(bundleName) : LoadLocalAssetBundleAsync(bundleName);

    public static AssetBundle? LoadLocalAssetBundle(string bundleName) => LoadAssetBundleFromFile(ShippedPath(bundleName));

    public static AssetBundle? LoadCachedAssetBundle(string bundleName) => LoadAssetBundleFromFile(GetCachePath(bundleName));

    public static Task<AssetBundle?> LoadLocalAssetBundleAsync(string bundleName) =>
        LoadAssetBundleFromFileAsync(ShippedPath(bundleName));

    public static Task<AssetBundle?> LoadCachedAssetBundleAsync(string bundleName) =>
        LoadAssetBundleFromFileAsync(GetCachePath(bundleName));

    public static AssetBundle? LoadAssetBundleFromFile(string path)
    {
        Log.Info($"Load asset bundle from file: {path}");
        try
        {
            return Open(path);
        }
        catch (Exception exception)
        {
            Log.Error($"Asset bundle load error: {path}, {exception}");
            return null;
        }
    }

    public static async Task<AssetBundle?> LoadAssetBundleFromFileAsync(string path)
    {
        Log.Info($"Load asset bundle from file async: {path}");
        try
        {
            // Opening runs on a pool thread, so the caller isn't held up by the file. The await
            // stands inside the try because the exception of the task arrives there.
            return await Task.Run(() => Open(path));
        }
        catch (Exception exception)
        {
            Log.Error($"LoadLocalAssetBundleAsync({path}) error: {exception}");
            return null;
        }
    }

    /// <param name="unloadAllLoadedObjects">What was taken from the bundle ends with it.</param>
    public static void UnloadAssetBundleIfLoaded(string bundleName, bool unloadAllLoadedObjects)
    {
        // The entry leaves the table before the bundle is unloaded, so a lookup can't find a
        // closed one. An unknown name does nothing, and a null entry is merely dropped.
        if (AssetBundles.Remove(bundleName, out var bundle))
            bundle?.Unload(unloadAllLoadedObjects);
    }

    /// <summary>
    /// The names are copied first, since each unload takes its entry out of the dictionary.
    /// </summary>
    static void UnloadAll() => AssetBundles.Keys.ToList().ForEach(name => UnloadAssetBundleIfLoaded(name, false));

    /// <summary>
    /// Null from the loader becomes an exception, so the callers handle it in the same catch as an
    /// error while reading.
    /// </summary>
    static AssetBundle Open(string path) =>
        AssetBundle.LoadFromFile(path) ?? throw new IOException($"AssetBundle.LoadFromFile({path}) return null!!");

    static string ShippedPath(string bundleName) => GetLocalPath(GetCurrentRuntimePlatformString(), bundleName);

    /// <summary>An update of the game may have brought a newer edition than the cache has.</summary>
    static bool ChooseCached(string bundleName)
    {
        var (cached, shipped) = (AssetBundleVersionHelper.GetUserVersion(bundleName), ShippedVersion(bundleName));
        // Noted before the file is opened, so the version stands here even if the load then fails.
        AssetBundleVersions[bundleName] = Math.Max(cached, shipped);
        // A tie goes to the shipped file: cached 4 against shipped 4 gives false, cached 5 gives
        // true. RemoveCache relies on this when it sets the cached version to 0.
        return cached > shipped;
    }
}
