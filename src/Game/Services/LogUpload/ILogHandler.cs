namespace Cellora.Services;

/// <summary>Whoever writes, keeps or sends captured logs.</summary>
interface ILogHandler
{
    const string LOG_DIR = "LogDumps";

    /// <summary>What the receiver expects, though the files are plain gzip.</summary>
    const string Ending = ".zip";

    static string Folder => Path.Combine(Device.DataFolder, LOG_DIR);
}
