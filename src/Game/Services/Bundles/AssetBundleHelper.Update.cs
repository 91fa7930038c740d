using Cellora.Net;

namespace Cellora.Services;

// Newer editions from the cloud.
partial class AssetBundleHelper
{
    const float LongestStorageStart = 3;

    /// <summary>Downloads what is newer than all that the player has, and answers with the names. One run at a time.</summary>
    /// <param name="isTest">Admits the editions for testers.</param>
    /// <param name="timeout">In seconds: for the catalogue, and for each pause in a download.</param>
    public static async Task<List<string>> InitializeAsync(
        IStorage storage, bool isTest, IProgress<DownloadInfo>? progressHandler, float timeout)
    {
        var downloaded = new List<string>();
        if (!Device.IsOnline || !await Start(storage)
            || await AssetBundleVersionHelper.DownloadVersionAsync(GetCurrentRuntimePlatformString(), timeout) is not { } remote)
        {
            InitializeOffline();
            return downloaded;
        }

        localVersionCatalog = ReadLocalCatalog();
        try
        {
            foreach (var name in localVersionCatalog.GetBundleNames())
                if (await Update(storage, name, remote.GetHighestAvailableVersion(name, isTest), timeout, progressHandler))
                    downloaded.Add(name);
        }
        catch (Exception exception)
        {
            Log.Error("Updating the bundles", exception);
        }
        return downloaded;
    }

    /// <summary>The cached file is replaced only by one that is a bundle. If the old one was loaded, it is unloaded.</summary>
    public static async Task<bool> DownloadAssetBundleAsync(
        IStorage storage, string bundleName, int version, float timeout, IProgress<DownloadInfo>? progressHandler)
    {
        var (remote, cached) = (GetRemotePath(bundleName, GetCurrentRuntimePlatformString(), version), GetCachePath(bundleName));
        var arrived = cached + ".unchecked";
        if (!await storage.DownloadFileAsync(remote, arrived, timeout, progressHandler))
            return false;
        if (!IsBundle(arrived))
        {
            Log.Error($"{remote} is no bundle, and is thrown away.");
            File.Delete(arrived);
            return false;
        }

        UnloadAssetBundleIfLoaded(bundleName, false);
        File.Move(arrived, cached, overwrite: true);
        return true;
    }

    static async Task<bool> Start(IStorage storage)
    {
        try
        {
            return await Deadline.Within(LongestStorageStart, storage.InitializeAsync);
        }
        catch (OperationCanceledException)
        {
            Log.Error("FirebaseStorage init timeout!!");
            return false;
        }
    }

    static async Task<bool> Update(IStorage storage, string name, int offered, float timeout, IProgress<DownloadInfo>? progress)
    {
        if (offered <= Math.Max(AssetBundleVersionHelper.GetUserVersion(name), ShippedVersion(name)))
            return false;

        var isThere = await DownloadAssetBundleAsync(storage, name, offered, timeout, progress);
        if (isThere)
            AssetBundleVersionHelper.SetUserVersion(name, offered);
        Log.Info((isThere ? "Download Success!!: " : "Download Failed...: ") + name);
        return isThere;
    }

    static bool IsBundle(string path)
    {
        using var bundle = AssetBundle.LoadFromFile(path);
        return bundle != null;
    }
}
