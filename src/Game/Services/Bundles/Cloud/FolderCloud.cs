/*
 * Serves an ordinary folder as if it were the cloud, so the rest of the game works unchanged on a
 * desktop. Storage, database and sign-in all count as present once the folder exists. FileOf maps
 * each cloud path to a file in it, and documents get ".json" added to their names. The file work
 * runs on the thread pool, so progress is reported from there and not from the main thread.
 */
namespace Cellora.Services;

/// <summary>The cloud of a desktop: a folder, perhaps a shared one. Whoever may open it needs no sign-in.</summary>
sealed class FolderCloud(string folder) : ICloudService
{
    const string FileScheme = "file://";
    /// <summary>
    /// A copy moves up to 262144 bytes at a time and can be stopped between two pieces. A file of
    /// 1000000 bytes takes four pieces when each read fills the buffer.
    /// </summary>
    const int Piece = 1 << 18;

    public bool HasStorage => Directory.Exists(folder);

    public bool HasDatabase => HasStorage;

    public bool HasAuth => HasStorage;

    public bool IsSignedIn => true;

    public string Bucket => folder;

    public Task<string> CheckAndFixDependencies() =>
        Task.FromResult(HasStorage ? ICloudService.Available : $"there is no folder {folder}");

    public Task SignInAnonymously() => Task.CompletedTask;

    public Task Download(string path, string target, Action<long, long> progress, CancellationToken stop) =>
        Task.Run(() => Copy(FileOf(path), WithoutScheme(target), progress, stop), stop);

    public Task Upload(string localPath, string path) =>
        Task.Run(() => WholeFile.Write(FileOf(path), File.ReadAllBytes(localPath)));

    /// <summary>A folder keeps no types.</summary>
    public Task SetContentType(string path, string contentType) => Task.CompletedTask;

    /// <summary>
    /// "version_data/Android" is looked for as "version_data/Android.json". A missing file gives
    /// null, which is how the interface says that there is no document.
    /// </summary>
    public Task<string?> Read(string path) =>
        Task.Run(() => FileOf(path + ".json") is var file && File.Exists(file) ? File.ReadAllText(file) : null);

    public Task Write(string path, string json) =>
        Task.Run(() => WholeFile.Write(FileOf(path + ".json"), System.Text.Encoding.UTF8.GetBytes(json)));

    static string WithoutScheme(string target) =>
        target.StartsWith(FileScheme, StringComparison.Ordinal) ? target[FileScheme.Length..] : target;

    static void Copy(string from, string to, Action<long, long> progress, CancellationToken stop)
    {
        // Checked before the target is created, so a missing source leaves no empty file behind.
        // The caller also gets the exception that FirebaseStorage catches, and not a
        // FileNotFoundException.
        if (!File.Exists(from))
            throw new CloudStorageException(CloudStorageException.NoObject);

        using var source = File.OpenRead(from);
        using var target = File.Create(to);
        var buffer = new byte[Piece];
        // A read of 0 bytes is the end of the file. An empty source therefore gives an empty
        // target and no report.
        for (int count; (count = source.Read(buffer)) > 0;)
        {
            stop.ThrowIfCancellationRequested();
            target.Write(buffer, 0, count);
            progress(target.Position, source.Length);
        }
    }

    /// <summary>Not every system allows a bar in a file's name.</summary>
    string FileOf(string path) => BundleNames.PathIn(folder, path.Replace("|", "%7C"));
}
