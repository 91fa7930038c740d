namespace Cellora.Services;

/// <summary>Has no files: with it, only the shipped and the cached bundles are used.</summary>
sealed class DummyStorage : IStorage
{
    public bool Initialized => false;

    public Task<bool> InitializeAsync(CancellationToken cancellationToken) => Task.FromResult(false);

    public Task<bool> DownloadFileAsync(string path, string savePath, float timeout, IProgress<DownloadInfo>? progressHandler) =>
        Task.FromResult(false);

    public Task UploadFile(string remoteFilePath, string localFilePath, string? contentType) => Task.CompletedTask;

    public string GetStorageBucketName() => "";
}
