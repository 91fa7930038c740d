using Cellora.Services;

namespace Cellora.Game.Tests;

/// <summary>A cloud whose answers the test gives.</summary>
sealed class ScriptedCloud : ICloudService
{
    public bool HasStorage { get; set; } = true;

    public bool HasDatabase => true;

    public bool HasAuth => true;

    public bool IsSignedIn => false;

    public string Bucket => "bucket";

    public TaskCompletionSource<string?> Document { get; } = new();

    public TaskCompletionSource Transfer { get; } = new();

    public Action<long, long> Progress { get; private set; } = null!;

    public List<string> Written { get; } = [];

    public Task<string> CheckAndFixDependencies() => Task.FromResult(ICloudService.Available);

    public Task SignInAnonymously() => Task.FromException(new IOException("No strangers"));

    public Task Download(string path, string target, Action<long, long> progress, CancellationToken stop)
    {
        File.WriteAllText(target, "half");
        Progress = progress;
        return Transfer.Task;
    }

    public Task Upload(string localPath, string path) => Transfer.Task;

    public Task SetContentType(string path, string contentType) => Task.CompletedTask;

    public Task<string?> Read(string path) => Document.Task;

    public Task Write(string path, string json)
    {
        Written.Add(path);
        return Task.CompletedTask;
    }
}
