/*
 * Reports guarded calls that were slow or failed, in a way chosen by family. The value from Enter
 * goes back into Leave, which compares it with the present frame time and passes slow calls to
 * WarnOfSlowCall. Caught takes exceptions, also those of the tasks that Watch follows.
 */
using System.Diagnostics;
using System.Globalization;

namespace Cellora;

/// <summary>What the build weaves into <see cref="GuardedAttribute">guarded</see> operations. Nothing here ever throws.</summary>
[StackTraceHidden]
static partial class Guard
{
    public static float Enter() => R7NTime.FrameTime;

    public static void Leave(float start, GuardFamily family, string operation)
    {
        // Quiet as well for a while after the player answered an alert or popup, because the
        // waiting was theirs.
        if (R7NTime.FrameTime - start > R7NConstants.ExecThreshold && family != GuardFamily.Background && !PlayersAnswer.IsRecent)
            WarnOfSlowCall(start, family, operation);
    }

    public static void Caught(Exception exception, GuardFamily family)
    {
        // These families log an error and return, so Failures hears only of the others.
        if (family is GuardFamily.Platform or GuardFamily.Service or GuardFamily.Background)
        {
            R7NLogger.LogError(exception);
            return;
        }

        Failures.Tell(exception); // to the log it is only a warning
        if (family == GuardFamily.Utility)
            Debugger.Warning(exception.ToString());
        else
            R7NLogger.LogWarning(exception.ToString());
    }

    static void WarnOfSlowCall(float start, GuardFamily family, string operation)
    {
        var seconds = (R7NTime.UnscaledTime - start).ToString(CultureInfo.InvariantCulture);
        var byName = $"[Profiler] {operation} took {seconds}s (exceeded R7NConstants.ExecThresholds)";
        switch (family)
        {
            // Must stand before the next case: IsNews notes the operation as it is asked, so the
            // first slow call falls through to the profiling log and later ones end here. Other
            // families never reach that list.
            case GuardFamily.Network when !SlowRequests.IsNews(operation):
                break;
            case GuardFamily.Network or GuardFamily.Platform:
                R7NLogger.LogProfiling(start, operation);
                break;
            case GuardFamily.Diagnostics:
                R7NLogger.LogWarning($"[Profiler] {operation} took {seconds}s (exceeded 10s)");
                break;
            case GuardFamily.Utility:
                Debugger.Warning(byName);
                break;
            // Game and Service arrive here; Leave has already dropped Background.
            default:
                R7NLogger.LogWarning(byName);
                break;
        }
    }
}
