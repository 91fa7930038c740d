/*
 * Runs one download and gives it up once more than the timeout has passed without a further byte.
 * The cloud may report from any thread, so Run sends each report through Frames.OnMain to Report,
 * which sets the silence timer back. Timer and counts are never reset for a second run, so each
 * file needs its own instance.
 */
namespace Cellora.Services;

/// <summary>One file on its way. The frames count its silence, since a dead connection reports nothing at all.</summary>
sealed class CloudDownload(float timeout, IProgress<DownloadInfo>? progressHandler)
{
    readonly DownloadInfo downloadInfo = new();
    float timer;

    /// <exception cref="OperationCanceledException">It has stalled.</exception>
    public async Task Run(ICloudService cloud, string path, string file)
    {
        using var stop = new CancellationTokenSource();
        var target = ApplicationUtil.IsRuntimeIOS || ApplicationUtil.IsRuntimeOSX ? "file://" + file : file;
        var download = cloud.Download(path, target, (bytes, total) => Frames.OnMain(() => Report(bytes, total)), stop.Token);
        // The timer grows only while the download is unfinished, by the length of each frame.
        await Frames.Until(() => download.IsCompleted || (timer += Clock.UnscaledDelta) > timeout);
        if (!download.IsCompleted)
            stop.Cancel();
        // A finished download passes on its own exception here. A stalled one throws a
        // cancellation at once, even if the cloud ignores the token.
        await download.WaitAsync(stop.Token);
    }

    void Report(long bytes, long total)
    {
        if (bytes > downloadInfo.BytesTransferred)
            timer = 0;
        (downloadInfo.BytesTransferred, downloadInfo.TotalByteCount) = (bytes, total);
        progressHandler?.Report(downloadInfo);
    }
}
