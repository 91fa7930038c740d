/*
 * Moves bundle files between the disk and the cloud. InitializeAsync has to return true first: it
 * checks the dependencies, waits for storage and sign-in to come up, and keeps the cloud in a
 * field. Downloads, uploads and the bucket's name take the cloud from there and throw without it.
 * A download goes to a file beside its target and replaces the target only when it is complete.
 */
using Cellora.Analytics;

namespace Cellora.Services;

/// <summary>The bundles' files in the cloud.</summary>
[SendInterface(typeof(IStorage))]
sealed class FirebaseStorage : IStorage
{
    ICloudService? ready;

    public bool Initialized => FirebaseInitializer.FinishedCheckFirebase || ready != null;

    ICloudService Cloud => ready ?? throw new InvalidOperationException("FirebaseStorageHelper is not initialized!!");

    public async Task<bool> InitializeAsync(CancellationToken cancellationToken)
    {
        if (ICloudService.Current is not { } cloud)
            return false;
        // When both parts are up already, the check and the wait are skipped.
        if (!IsUp())
        {
            if (await cloud.CheckAndFixDependencies() is var status and not ICloudService.Available)
            {
                Log.Error($"Could not resolve all Firebase dependencies: {status}");
                return false;
            }
            await Frames.Until(IsUp, cancellationToken);
        }
        // This is set last, so a failed or cancelled start doesn't hand out a cloud whose parts
        // are missing.
        ready = cloud;
        return true;

        bool IsUp() => cloud is { HasStorage: true, HasAuth: true };
    }

    public async Task<bool> DownloadFileAsync(
        string path, string savePath, float timeout, IProgress<DownloadInfo>? progressHandler)
    {
        var (cloud, partial) = (Cloud, savePath + ".part"); // what a failure leaves there, the next try overwrites
        Directory.CreateDirectory(Path.GetDirectoryName(savePath)!);
        Log.Info($"Try download from: {path}");
        try
        {
            await new CloudDownload(timeout, progressHandler).Run(cloud, path, partial);
            // Reached only when the download didn't throw. The partial file lies in the target's
            // own folder, so this is a rename, and a reader doesn't meet a half-written bundle.
            File.Move(partial, savePath, overwrite: true);
            return true;
        }
        catch (CloudStorageException exception)
        {
            if (exception.Explanation is { } explanation)
                Log.Error(explanation);
        }
        catch (OperationCanceledException)
        {
            Log.Error("GetFileAsync() Operation Canceled!!");
        }
        // A refusal and a stall both end here. Other exceptions, such as an IOException from the
        // move, go to the caller.
        return false;
    }

    public async Task UploadFile(string remoteFilePath, string localFilePath, string? contentType)
    {
        Log.Info($"Upload file: {localFilePath} -> {Path.Join(Cloud.Bucket, remoteFilePath)}");
        try
        {
            // The content type belongs to the stored file, so the upload has to come first.
            await Cloud.Upload(localFilePath, remoteFilePath);
            if (!string.IsNullOrEmpty(contentType))
                await Cloud.SetContentType(remoteFilePath, contentType);
        }
        catch (OperationCanceledException exception)
        {
            Log.Error($"Upload failed!!!: local file path: {localFilePath}, storage path: {remoteFilePath}, {exception}");
        }
    }

    public string GetStorageBucketName() => Cloud.Bucket;
}
