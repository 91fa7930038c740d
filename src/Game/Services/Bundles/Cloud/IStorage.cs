namespace Cellora.Services;

/// <summary>Where newer bundles come from.</summary>
interface IStorage
{
    bool Initialized { get; }

    /// <summary>True when it can be used.</summary>
    Task<bool> InitializeAsync(CancellationToken cancellationToken);

    /// <summary>True when the whole file is there. Otherwise what lay at its place is untouched.</summary>
    /// <param name="timeout">It is given up after so many seconds without a further byte.</param>
    Task<bool> DownloadFileAsync(string path, string savePath, float timeout, IProgress<DownloadInfo>? progressHandler);

    Task UploadFile(string remoteFilePath, string localFilePath, string? contentType);

    string GetStorageBucketName();
}
