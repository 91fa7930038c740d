namespace Cellora.Services;

/// <summary>The captured logs among the player's files.</summary>
[Guarded(GuardFamily.Game)]
abstract class LogStorageBase : ILogHandler
{
    int maxFileCount = 30;

    /// <summary>Those that one upload sends.</summary>
    public abstract string[] SelectLogFiles(IEnumerable<string> logFilePaths);

    public void SetMaxFileCount(int maxCount) => maxFileCount = maxCount;

    public string[] GetLogPaths() => SelectLogFiles(FindLogFiles());

    public FileInfo[] GetLogFileInfos() => [.. FindLogFiles().Select(path => new FileInfo(path))];

    public void ClearAllLogFiles() => Array.ForEach(FindLogFiles(), File.Delete);

    /// <summary>Deletes the oldest files beyond the limit.</summary>
    public void ControlQuantity()
    {
        foreach (var path in FindLogFiles().Order(StringComparer.OrdinalIgnoreCase).SkipLast(maxFileCount))
            File.Delete(path);
    }

    static string[] FindLogFiles() =>
        Directory.GetFiles(Directory.CreateDirectory(ILogHandler.Folder).FullName, "*" + ILogHandler.Ending);
}
