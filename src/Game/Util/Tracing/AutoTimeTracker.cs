namespace Cellora;

/// <summary>Writes its report at the end of a using block.</summary>
[Guarded(GuardFamily.Utility)]
sealed class AutoTimeTracker(string name) : TimeTracker(name)
{
    public override void Dispose()
    {
        MarkEnd();
        if (IsEnableCheat)
            ColoredDebug.Log(ExportDebugLog());
        else
            Debugger.Verbose(ExportDebugLog()!);
        base.Dispose();
    }
}
