/*
 * Fetches a bundle and hands it to a callback, from the cache if a hash is given and that version
 * is there, otherwise over the network. The public overloads lead to StartDownload, which draws
 * the id and picks HandOverCached or HandOverDownload. Either way the id is entered in the set
 * that StopRequest checks, so a caller stops both alike.
 */
namespace Cellora.Net;

// Downloads of bundles. The hash names a version: one that was downloaded before comes from the cache. The bundle is the
// callback's.
partial class WebRequestHelper
{
    public delegate void AssetBundleCallback(WebRequestError error, AssetBundle? bundle);

    public static int DownloadAssetBundle(
        string url, float timeout, AssetBundleCallback? callback, ProgressCallback? progressCallback = null) =>
        StartDownload(url, null, timeout, callback, progressCallback);

    public static int DownloadAssetBundle(
        string url, UInt128 hash, float timeout, AssetBundleCallback? callback, ProgressCallback? progressCallback = null) =>
        StartDownload(url, hash, timeout, callback, progressCallback);

    public static int DownloadAssetBundle(string url, float timeout, IAssetBundleDownloadReceiver receiver) =>
        StartDownload(url, null, timeout, receiver.ReceiveDownload, receiver.ProgressDownload);

    public static int DownloadAssetBundle(string url, UInt128 hash, float timeout, IAssetBundleDownloadReceiver receiver) =>
        StartDownload(url, hash, timeout, receiver.ReceiveDownload, receiver.ProgressDownload);

    static int StartDownload(string url, UInt128? hash, float timeout, AssetBundleCallback? callback, ProgressCallback? progress)
    {
        var request = new NetRequest("GET", url) { LongestAnswer = AssetBundle.Largest };
        var reqId = ++nextReqId;
        // A cached bundle skips WaitForRequest, so it is handed over even while the host is
        // blocked, and no progress is reported.
        if (hash != null && AssetBundleCache.Find(url, hash.Value) is { } cached)
            HandOverCached(cached, reqId, callback).Forget();
        else
            HandOverDownload(request, WaitForRequest(request, timeout, reqId, progress), hash, callback).Forget();
        return reqId;
    }

    /// <summary>A frame later, so that the caller has its id and can stop it like any other.</summary>
    static async Task HandOverCached(AssetBundle bundle, int reqId, AssetBundleCallback? callback)
    {
        runningReqs.Add(reqId);
        await Frames.Next();
        runningReqs.Remove(reqId);
        var isStopped = stopReqs.Remove(reqId);
        // After a stop or without a callback nobody takes the bundle over, so it is released here.
        if (isStopped || callback is null)
            bundle.Dispose();
        callback?.Invoke(isStopped ? new(true, false, CANCELED) : new(false, false, null, 200), isStopped ? null : bundle);
    }

    static async Task HandOverDownload(NetRequest request, Task<CustomError> wait, UInt128? hash, AssetBundleCallback? callback)
    {
        var (error, bytes) = Outcome(request, await wait, answer => answer.Data);
        var bundle = error.text is null ? AssetBundle.LoadFromMemory(bytes!) : null;
        // Bytes that don't load count as a failure with neither flag set, so callers have to test
        // the text; the status, such as 200, is kept.
        if (error.text is null && bundle is null)
            error = new(false, false, "The answer is no asset bundle", error.responseCode);
        // Only bytes that loaded as a bundle are kept, and the callback waits until that is done.
        if (bundle != null && hash != null)
            await AssetBundleCache.Keep(request.Url, hash.Value, bytes!);
        callback?.Invoke(error, bundle);
    }
}
