using System.Diagnostics;

namespace Cellora;

/// <summary>What one logger writes, and whether its listeners may hear of it.</summary>
/// <param name="levelWhenOn">The current level while local logging is on.</param>
[StackTraceHidden]
sealed class LogSwitch(LogLevel levelWhenOn)
{
    [ThreadStatic] static bool raising;

    bool enabled;

    public IDebuggerWriter Writer { get; } = new EngineDebuggerWriter();

    public IDebuggerInitializer? Gate { private get; set; }

    public LogLevel CurrentLevel { get; set; } = LogLevel.Verbose;

    public HashSet<string> AllowedCategories { get; } = [];

    /// <summary>-1 until the start has recorded it: before that no line counts as the main thread's.</summary>
    public int MainThreadId { get; set; } = -1;

    public bool Enabled
    {
        get => enabled;
        set => (enabled, CurrentLevel) = (value, value ? levelWhenOn : LogLevel.Silent);
    }

    /// <summary>Starts each line: the frame on the main thread, elsewhere the thread.</summary>
    public string Prefix => Environment.CurrentManagedThreadId is var thread && thread == MainThreadId
        ? $"M|{Clock.Frame}|"
        : $"T{thread}|";

    public void Initialize()
    {
        Enabled = enabled;
        AllowedCategories.Clear();
    }

    public bool Writes(LogLevel level) => level >= CurrentLevel;

    /// <summary>Hands a line to those who send it on, once the player has agreed to that.</summary>
    public void RaiseAllowed<T>(T? listeners, Action<T> call) where T : Delegate => Raise(listeners, listener =>
    {
        if (Gate?.IsDebuggerBlocked() == false)
            call(listener);
    });

    /// <summary>
    /// Calls each listener on its own: one that fails stops neither the others nor whoever logs. Lines that listeners log themselves
    /// are not raised again, or a failing one would never end.
    /// </summary>
    public static void Raise<T>(T? listeners, Action<T> call) where T : Delegate
    {
        if (raising)
            return;
        raising = true;
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try { call(listener); }
            catch (Exception exception) { Log.Error("A log listener", exception); }
        }
        raising = false;
    }
}
