/*
 * Measures like TimeTracker in debug mode; otherwise it drops checkpoints, exports an empty text
 * and logs nothing.
 */
namespace Cellora;

/// <summary>Records and reports for developers only.</summary>
[Guarded(GuardFamily.Utility)]
sealed class DebugTimeTracker(string name, bool isDebug) : TimeTracker(name, isDebug ? UsualCapacity : 1)
{
    public DebugTimeTracker(string name) : this(name, IsEnableCheat) { }

    public bool IsDebugMode { get; } = isDebug;

    public override void CheckPoint(string msg)
    {
        if (IsDebugMode)
            base.CheckPoint(msg);
    }

    public override string? ExportDebugLog() => IsDebugMode ? base.ExportDebugLog() : "";

    public override void Dispose()
    {
        // Outside debug mode this adds nothing, since it runs through the CheckPoint above.
        MarkEnd();
        if (IsDebugMode)
            ColoredDebug.Log(ExportDebugLog());
        // Must come after the report, because it clears the traces.
        base.Dispose();
    }
}
