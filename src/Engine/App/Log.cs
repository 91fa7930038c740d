using System.Collections.Concurrent;

namespace Cellora.Engine;

/// <summary>The console: lines of the engine and of the game, from any thread.</summary>
public static class Log
{
    static readonly Lock gate = new();

    /// <summary>Off means silence on the console; listeners still hear every line.</summary>
    public static bool ToConsole { get; set; } = true;

    /// <summary>The console gets plain lines too. Most players want to hear only of what went wrong.</summary>
    public static bool ShowsPlain { get; set; }

    /// <summary>Raised for every line, on the thread that wrote it.</summary>
    public static event Action<LogKind, string>? Written;

    /// <summary>Errors from before the first listener: preferences, for one, are read while the window opens.</summary>
    public static ConcurrentQueue<string> Unheard { get; } = [];

    public static void Info(string text) => Write(LogKind.Info, text);

    public static void Warning(string text) => Write(LogKind.Warning, text);

    public static void Error(string text) => Write(LogKind.Error, text);

    /// <summary>Notes an exception that ended only <paramref name="where"/> and not the game.</summary>
    public static void Error(string where, Exception exception) => Write(LogKind.Error, $"{where}: {exception}");

    internal static void Reset()
    {
        (ToConsole, ShowsPlain, Written) = (true, false, null);
        Unheard.Clear();
    }

    static void Write(LogKind kind, string text)
    {
        if (ToConsole && (ShowsPlain || kind != LogKind.Info))
            Print(kind, text);
        if (kind == LogKind.Error && Written == null)
            Unheard.Enqueue(text);

        foreach (var listener in Delegate.EnumerateInvocationList(Written))
        {
            try { listener(kind, text); }
            catch { /* a listener that fails must not fail whoever logs */ }
        }
    }

    static void Print(LogKind kind, string text)
    {
        try
        {
            lock (gate)
                (kind == LogKind.Info ? Console.Out : Console.Error).WriteLine(text);
        }
        catch (IOException) { /* the terminal was closed, and the game still has to say goodbye */ }
    }
}
