namespace Cellora.Services;

/// <summary>Sends the newest logs only.</summary>
sealed class UploadTestStorage : LogStorageBase
{
    const int FilesPerUpload = 3;

    public override string[] SelectLogFiles(IEnumerable<string> logFilePaths)
    {
        var newestFirst = logFilePaths.OrderDescending(StringComparer.Ordinal).ToArray();
        Log.Info(FormattableString.Invariant($"log files({newestFirst.Length}) : the first is {newestFirst.FirstOrDefault()}"));
        return [.. newestFirst.Take(FilesPerUpload)];
    }
}
