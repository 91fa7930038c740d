/*
 * Times a task and warns the listeners when it took longer than one of its thresholds. Get takes a
 * tracker from the shared pool and gives it a name and thresholds; Dispose puts it back instead of
 * ending it. OnPrepared starts the clock afresh, and OnAbandoned reports and then empties the
 * tracker, so a caller must not use one after Dispose.
 */
namespace Cellora;

/// <summary>
/// A tracker from a pool, for tasks that may stall the game. Its end tells the highest threshold that was passed.
/// </summary>
[Guarded(GuardFamily.Utility)]
sealed class ANRLoggingTimeTracker() : TimeTracker("Temp"), IPoolable
{
    public const int FirstWarnMilliSeconds = 2500;
    public const int SecondWarnMilliSeconds = 1250;

    public static readonly List<IWarnEvent> listeners = [];

    static readonly SimplePool<ANRLoggingTimeTracker> pool = new();

    readonly List<int> checkMilliseconds = [];

    static ANRLoggingTimeTracker() => App.Resetting += () =>
    {
        listeners.Clear();
        pool.Clear();
    };

    public static ANRLoggingTimeTracker? Get(string name, params int[]? checkMilliseconds)
    {
        var tracker = pool.Get()!;
        tracker.SetName(name);
        // Null and an empty list both mean the two usual thresholds.
        tracker.checkMilliseconds.AddRange(
            checkMilliseconds is [_, ..] ? checkMilliseconds : [FirstWarnMilliSeconds, SecondWarnMilliSeconds]);
        return tracker;
    }

    public void AddCheckMillisecond(int millisecond) => checkMilliseconds.Add(millisecond);

    /// <summary>One line, unless it has checkpoints between its start and its end.</summary>
    public override string? ExportDebugLog() =>
        Count < 3 ? $"TimeTracker_{Name} : Total {TotalElapsedTime}ms" : base.ExportDebugLog();

    public void OnPrepared()
    {
        // A new tracker has the mark from its constructor; a used one lost it in OnAbandoned.
        if (!TimeTraces.Contains(StartMark))
            TimeTraces.Add(StartMark);
        Restart();
    }

    public void OnAbandoned()
    {
        TrySendLog();
        TimeTraces.Clear();
        checkMilliseconds.Clear();
    }

#pragma warning disable CA2215 // once it is back in the pool it may be somebody else's: it is emptied on the way there
    public override void Dispose() => pool.Abandon(this);
#pragma warning restore CA2215

    void TrySendLog()
    {
        MarkEnd();
        var elapsed = TotalElapsedTime;
        // With thresholds 2500 and 1250, 3000 ms reports 2500, 2000 ms reports 1250 and exactly
        // 1250 ms nothing. The cast to int? lets Max answer null when none was passed, where int
        // would throw.
        if (checkMilliseconds.Where(threshold => threshold < elapsed).Max(threshold => (int?)threshold) is { } passed)
            foreach (var listener in listeners.ToArray())
                listener.OnWarn(Name, passed);
        Debugger.Verbose(ExportDebugLog()!);
    }
}
