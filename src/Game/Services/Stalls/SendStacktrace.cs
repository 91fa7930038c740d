namespace Cellora.Services;

/// <summary>Reports, when it starts, that the game had stopped responding in its last run.</summary>
[Guarded]
sealed class SendStacktrace : Component
{
    protected override void OnStarted()
    {
        if (!Watchdog.TryGetStacktrace(out var stacktrace))
            return;

        Debugger.Verbose(FormattableString.Invariant($"[timeout : {Watchdog.Timeout}]{stacktrace}"));
        Debugger.Assert(false, "Watchdog Exit");
    }
}
