namespace Cellora.Services;

/// <summary>The cloud's files and documents. Its parts come up one by one, after its dependencies were checked.</summary>
interface ICloudService
{
    const string Available = "Available";

    static ICloudService() => App.Resetting += () => Current = null;

    /// <summary>Nothing when the game has no cloud.</summary>
    static ICloudService? Current { get; set; }

    bool HasStorage { get; }

    bool HasDatabase { get; }

    bool HasAuth { get; }

    bool IsSignedIn { get; }

    string Bucket { get; }

    /// <summary><see cref="Available"/>, or what is wrong.</summary>
    Task<string> CheckAndFixDependencies();

    Task SignInAnonymously();

    /// <param name="target">A path, or a "file://" address.</param>
    /// <param name="progress">The bytes so far and in all; from any thread.</param>
    /// <exception cref="CloudStorageException"/>
    Task Download(string path, string target, Action<long, long> progress, CancellationToken stop);

    Task Upload(string localPath, string path);

    Task SetContentType(string path, string contentType);

    /// <summary>JSON, or nothing when there is no such document.</summary>
    Task<string?> Read(string path);

    Task Write(string path, string json);
}
