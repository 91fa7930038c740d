using System.Globalization;
using Cellora.Net;

namespace Cellora.Services;

/// <summary>Turns each capture into one file. The lines are collected by its child, which may be the writer itself.</summary>
[Guarded(GuardFamily.Game)]
abstract class LogWriterBase : ILogHandler
{
    IAddressData? address;
    LogWriterBase? child;

    /// <summary>Whether capturing is allowed now.</summary>
    public abstract bool IsValid { get; }

    public bool IsLogging { get; private set; }

    public bool IsInitialized => child is { IsValid: true };

    public abstract void StartToWrite();

    public abstract void StopWriting();

    public abstract string[]? GetTargetLogData();

    public void SetAddress(IAddressData data) => address = data;

    public void Write()
    {
        if (!IsValid || IsLogging)
            return;
        IsLogging = true;
        Log.Info("Starting to write the log to upload.");
        child?.StartToWrite();
    }

    public void Stop()
    {
        var wasLogging = IsLogging;
        IsLogging = false;
        child?.StopWriting();
        if (wasLogging)
            WriteFile();
        Log.Info("Log writing stopped.");
    }

    public void WriteFile()
    {
        if (!IsValid)
            Log.Error("Error : The conditions for writing the log are not met.");
        else if (child?.GetTargetLogData() is not { } lines)
            Log.Error("Error : Null Reference, LogWriterBase child");
        else
            WholeFile.Write(FreePath(), Compressor.CompressFromString(string.Join('\n', lines)));
    }

    public string MakeFileName(string timeStamp) =>
        $"{AsNamePart(address?.GetRepoId)}_{AsNamePart(address?.GetTaloranId)}_{timeStamp}{ILogHandler.Ending}";

    protected void SetChild(LogWriterBase collector) => child = collector;

    /// <summary>Names sort by their time, also those of one second.</summary>
    string FreePath()
    {
        var stamp = Clock.Wall.GetLocalNow().ToString("yyyyMMddHHmmsszz", CultureInfo.InvariantCulture);
        var path = Path.Combine(ILogHandler.Folder, MakeFileName(stamp));
        for (var number = 2; File.Exists(path); number++)
            path = Path.Combine(ILogHandler.Folder, MakeFileName(FormattableString.Invariant($"{stamp}_{number:00}")));
        return path;
    }

    /// <summary>The account's id is a server's word, and must not lead out of the folder.</summary>
    static string AsNamePart(string? id) =>
        string.Concat((id ?? "").Select(sign => char.IsAsciiLetterOrDigit(sign) ? sign : '-'));
}
