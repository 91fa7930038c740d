using static System.FormattableString;

namespace Cellora.Analytics;

/// <summary>Reports how long the game took to its first page.</summary>
[Guarded(GuardFamily.Utility)]
static class BootTimeLogger
{
    static bool hasEnteredFirstScene;

    static BootTimeLogger() => App.Resetting += () => hasEnteredFirstScene = false;

    /// <summary>A start in which the player has to read the terms first would spoil the figure.</summary>
    public static void RegisterEvent()
    {
        if (!Platform.IsTOSAgreed)
            return;
        Debugger.Verbose("BootTimeLogger.RegisterEvent");
        GameSceneEvent.OnDidEnter += OnDidEnter;
    }

    static void OnDidEnter()
    {
        if (hasEnteredFirstScene)
            return;

        var boot = (float)Clock.RealTime;
        var session = boot; // the first session begins with the process
        Debugger.Verbose(Invariant($"BootTimeLogger.OnDidEnter: {boot}, {session}"));
        AnalyticsHelper.LogEvent(CommonLogConstants.BootTimeEventName, boot, session);
        Preferences.Set("boottime", boot);
        hasEnteredFirstScene = true;
    }
}
