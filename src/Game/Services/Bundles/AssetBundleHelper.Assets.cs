/*
 * Gets a bundle from the shared AssetBundles table, opening it if needed, takes one asset from it
 * by path and ends in Conclude, which logs a missing asset and closes the bundle on request. The
 * two loads differ when the bundle itself can't be had: the synchronous one logs that and returns
 * null, the asynchronous one throws.
 */
using Cellora.Net;

namespace Cellora.Services;

// Taking one thing from a bundle. What can't be had is logged, and is nothing.
partial class AssetBundleHelper
{
    /// <param name="autoUnload">Closes the bundle afterwards; the thing stays.</param>
    public static T? LoadAsset<T>(string bundleName, string path, bool autoUnload) where T : class
    {
        var bundle = GetOrLoadAssetBundle(bundleName);
        T? asset = null;
        try
        {
            // Thrown inside the try, so a missing bundle is logged and ends as null like a missing
            // asset.
            asset = (bundle ?? throw NoBundle(bundleName)).LoadAsset<T>(path);
        }
        catch (Exception exception)
        {
            LogFailure<T>(bundleName, path, exception);
        }
        return Conclude(asset, bundleName, path, autoUnload);
    }

    /// <exception cref="InvalidOperationException">The bundle itself can't be had.</exception>
    public static async Task<T?> LoadAssetAsync<T>(string bundleName, string path, bool autoUnload) where T : class
    {
        // Thrown outside the try, so it reaches the caller and Conclude is skipped. The null entry
        // then stays in the table even with autoUnload, and further calls throw until it is
        // unloaded.
        var bundle = await GetOrLoadAssetBundleAsync(bundleName) ?? throw NoBundle(bundleName);
        T? asset = null;
        try
        {
            asset = await bundle.LoadAssetAsync<T>(path);
        }
        catch (Exception exception)
        {
            LogFailure<T>(bundleName, path, exception);
        }
        return Conclude(asset, bundleName, path, autoUnload);
    }

    static async Task<AssetBundle?> GetOrLoadAssetBundleAsync(string bundleName)
    {
        if (!AssetBundles.ContainsKey(bundleName))
        {
            var opened = await LoadAssetBundleAsync(bundleName);
            // The entry that is already there wins, even a null one, so all who ask through the
            // table share one bundle.
            if (!AssetBundles.TryAdd(bundleName, opened))
                opened?.Dispose(); // another load was quicker
        }
        return AssetBundles[bundleName];
    }

    static T? Conclude<T>(T? asset, string bundleName, string path, bool autoUnload)
    {
        if (asset == null)
            Log.Error($"loaded asset is null!!: asset bundle name: {bundleName}, path: {path}");
        // This takes the bundle out of the table for everyone, and the next request opens the file
        // anew. A null entry goes as well, which lets a failed bundle be tried again.
        if (autoUnload)
            UnloadAssetBundleIfLoaded(bundleName, false);
        return asset;
    }

    static void LogFailure<T>(string bundleName, string path, Exception exception) => Log.Error(
        $"AssetBundle.LoadAsset<{typeof(T).Name}> exception!! asset bundle name: {bundleName}, path: {path}, " +
        $"e.Message={exception.Message}");

    static InvalidOperationException NoBundle(string bundleName) => new($"loaded asset bundle is null!!: {bundleName}");
}
