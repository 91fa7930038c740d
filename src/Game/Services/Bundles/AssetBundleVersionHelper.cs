/*
 * Bundle versions come from three places: the preferences hold the number of the cached file, the
 * resources hold the shipped catalogue, and the database holds the one on offer. Both loaders turn
 * a missing or unreadable catalogue into an empty one, so a caller can query the result at once.
 * Only the download may give null, and that means the time ran out. The small methods build the
 * keys and paths, and reader and writer must share them to meet.
 */
namespace Cellora.Services;

/// <summary>Which editions of the bundles have shipped, are cached, and are on offer.</summary>
static class AssetBundleVersionHelper
{
    public static string GetUserVersionKey(string bundleName) => $"user_asset_bundle_version_key_{bundleName}";

    /// <summary>Of the cached file; 0 without one.</summary>
    public static int GetUserVersion(string bundleName) => Preferences.GetInt(GetUserVersionKey(bundleName));

    public static void SetUserVersion(string bundleName, int version) => Saved.Set(GetUserVersionKey(bundleName), version);

    public static string GetRemoteVersionPath(string platformString) => $"version_data/{platformString}";

    /// <summary>
    /// The name must be one key, so "ui/icons" on Android gives
    /// "version_data/Android/versionDict/ui|icons". The middle part is spelled like the catalogue's
    /// field.
    /// </summary>
    public static string GetRemoteVersionPath(string platformString, string bundleName) =>
        $"{GetRemoteVersionPath(platformString)}/versionDict/{bundleName.ChangeForbiddenChar()}";

    /// <summary>
    /// "IPhonePlayer" gives "AssetBundle/iOS/version". A platform that Literals doesn't list
    /// throws.
    /// </summary>
    public static string GetResourcePath(string platformString) => $"{Literals.FolderOf(platformString)}/version";

    /// <summary>Empty when none has shipped, or it can't be read.</summary>
    public static AssetBundleVersionCatalog LoadLocalVersionData(string platformString)
    {
        var path = GetResourcePath(platformString);
        if (!Resources.Has(path))
        {
            Log.Info($"No version data file in the resource folder: {path}");
            return new();
        }
        // Broken JSON doesn't reach the catch below: Deserialize logs it and gives null, which
        // becomes an empty catalogue. The catch is for a resource that can't be read.
        try
        {
            return SerializeHelper.Deserialize<AssetBundleVersionCatalog>(Resources.Text(path)) ?? new();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Error while deserializing the version data file in the resource folder ({path}): {exception}");
            return new();
        }
    }

    /// <summary>Empty when the cloud has none that can be read, and nothing when it doesn't answer in time.</summary>
    public static async Task<AssetBundleVersionCatalog?> DownloadVersionAsync(string platformString, float timeout)
    {
        try
        {
            var key = GetRemoteVersionPath(platformString);
            // The limit is in whole seconds, with a half going to the even neighbour: 2.5 gives 2
            // and 3.5 gives 4.
            var catalog = await Deadline.Within(
                MathF.Round(timeout), stop => AssetBundleHelper.Database.GetValueAsync<AssetBundleVersionCatalog>(key, stop));
            if (catalog == null)
                Log.Info($"No version data stored in the database: {platformString}");
            // This must come before the catalogue is handed out, or a lookup of "ui/icons" would
            // miss the entry stored as "ui|icons".
            catalog?.OnAfterDeserialize();
            return catalog ?? new();
        }
        catch (OperationCanceledException)
        {
            Log.Error("Get version data timeout!!");
            return null;
        }
    }
}
