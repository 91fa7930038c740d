/*
 * Measures a task with Clock.Wall and keeps a list of traces, which begins with the start mark.
 * CheckPoint adds a trace with the total so far and the time since the last one; the export
 * methods skip the start mark and lay out the rest. Derived classes call MarkEnd before they
 * report, and Dispose empties the list, so a report has to come before it.
 */
using System.Globalization;
using System.Text;

namespace Cellora;

/// <summary>Takes checkpoints while a task runs, and tells where its time went.</summary>
[Guarded(GuardFamily.Utility)]
class TimeTracker : IDisposable
{
    protected const int UsualCapacity = 15;

    const int SummaryWidth = 10;
    const int RowWidth = 15;

    protected static readonly TimeTrace StartMark = new(0, 0, "Start");

    long started = Clock.Wall.GetTimestamp();
    /// <summary>
    /// Null while the clock runs; once set, it freezes TotalElapsedTime.
    /// </summary>
    long? stoppedAt;

    public TimeTracker(string name, int capacity = UsualCapacity) => (Name, TimeTraces) = (name, new(capacity) { StartMark });

    public string Name { get; private set; }

    /// <summary>The start counts as one.</summary>
    public int Count => TimeTraces.Count;

    public long LastElapsedTime => TimeTraces.LastOrDefault().elapsedTime;

    public long TotalElapsedTime => stoppedAt ?? Clock.Wall.GetElapsedTime(started).Ticks / TimeSpan.TicksPerMillisecond;

    public IReadOnlyList<TimeTrace> GetTimeTraces => TimeTraces;

    protected static bool IsEnableCheat => IDeviceFacts.Link.Other is { IsEnableCheat: true };

    protected List<TimeTrace> TimeTraces { get; }

    IEnumerable<long> Laps => TimeTraces.Skip(1).Select(trace => trace.elapsedTime);

    public void SetName(string name) => Name = name;

    public virtual void CheckPoint(string msg)
    {
        var total = TotalElapsedTime;
        // Checkpoints at 120 and 200 ms give laps of 120 and 80. On an emptied list the default
        // trace counts as 0.
        TimeTraces.Add(new(total, total - TimeTraces.LastOrDefault().totalTime, msg));
    }

    public virtual string? ExportDebugLog()
    {
        var report = new StringBuilder($"TimeTracker_{Name}\n");
        foreach (var line in Laps.Chunk(SummaryWidth))
            report.AppendJoin('|', line.Select(lap => $" {lap.ToString(CultureInfo.InvariantCulture)} ")).Append('\n');
        report.Append("\n[Detailed]\n");
        foreach (var (index, trace) in TimeTraces.Index().Skip(1))
            report.Append(CultureInfo.InvariantCulture, $"[{index}] {trace.message}: {trace.elapsedTime}ms\n");
        return report.ToString();
    }

    /// <summary>The times between the checkpoints as rows of a table; there is always one.</summary>
    public IEnumerable<long[]> ExportVantrelLog() => Laps.Chunk(RowWidth).DefaultIfEmpty([]);

    /// <summary>
    /// A second Stop changes nothing, as TotalElapsedTime already answers with the frozen value.
    /// </summary>
    public void Stop() => stoppedAt = TotalElapsedTime;

    /// <summary>From zero; the checkpoints stay.</summary>
    public void Restart() => (started, stoppedAt) = (Clock.Wall.GetTimestamp(), null);

    public virtual void Dispose() => TimeTraces.Clear();

    /// <summary>
    /// Goes through the virtual CheckPoint, which is how DebugTimeTracker can suppress it.
    /// </summary>
    protected void MarkEnd() => CheckPoint($"{Name} :: End Process");
}
