using System.Globalization;

namespace Cellora.Services;

/// <summary>A line as the receiver reads it; the members have the names that are sent.</summary>
readonly record struct RemoteLogData(string type, string body, string timeStamp, LogOriginInfo logOrigin, string stackTrace)
{
    public static RemoteLogData ConvertFrom(LogData log) => new(
        log.Type,
        WithoutTrace(log),
        Clock.Now.ToString("yyyy-MM-dd HH:mm:ss.fff", CultureInfo.InvariantCulture),
        IsGame(log.AssemblyName) ? new("game", App.Name) : new("module", log.AssemblyName),
        log.StackTrace);

    static bool IsGame(string assemblyName) =>
        assemblyName.Contains("Assembly", StringComparison.Ordinal)
        || assemblyName.Contains(nameof(Cellora), StringComparison.Ordinal);

    static string WithoutTrace(LogData log) =>
        log.StackTrace != "" && log.Message.EndsWith(log.StackTrace, StringComparison.Ordinal)
            ? log.Message[..^log.StackTrace.Length].TrimEnd('\n')
            : log.Message;
}
