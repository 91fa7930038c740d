using System.Collections.Concurrent;

namespace Cellora;

/// <summary>A server that is silent all evening would otherwise fill the log, and the last lines of a crash report, with just that.</summary>
static class SlowRequests
{
    static readonly ConcurrentDictionary<string, bool> told = [];

    static SlowRequests() => App.Resetting += told.Clear;

    /// <summary>True once for each operation.</summary>
    public static bool IsNews(string operation) => told.TryAdd(operation, true);
}
