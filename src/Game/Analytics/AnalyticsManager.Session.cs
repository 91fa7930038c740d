using static System.FormattableString;

namespace Cellora.Analytics;

// The start, the pauses and the end of the game.
partial class AnalyticsManager : IApplicationEventListener
{
    bool isApplicationPaused;

    public int CallbackOrder => 0;

    public void BindEvents()
    {
        ApplicationEventHelper.AddListener(this);
        Platform.InitBAAS += InitUserProperty;
        Platform.OnChangeConsentAgree += OnChangeConsentAgreeEvent;
        Profile.OnSetPrefix += OnProfileSetPrefix;
        Platform.OnCompleteInitialize += OnCompleteInitializeEvent;
    }

    public void OnApplicationFocus(bool focused) { }

    public void OnApplicationPause(bool paused)
    {
        isApplicationPaused = paused;
        RestoreSavedAnalyticsInfos();
        if (paused)
            OnEndSession();
    }

    /// <summary>
    /// No frame follows, so what other threads have left goes now. A session that a pause has ended is not told twice.
    /// </summary>
    public void OnApplicationQuit()
    {
        RestoreSavedAnalyticsInfos();
        if (!isApplicationPaused)
            OnEndSession();
    }

    static void OnEndSession()
    {
        R7NLogger.Log("AnalyticsManager.OnEndSession");
        var allSessions = Profile.AccumSessionTime; // this one is counted in already
        Profile.AccumSessionTime = allSessions;
        Profile.AccumSessionCount++;
        Profile.DailySessionCount++;
        AnalyticsHelper.LogEvent(AnalyticsConstants.SESSION_EVENT,
            Profile.ElapseTime, Profile.DailySessionTime, Profile.UsedMemory, Profile.FPS, Window.FrameRate);
        ActionEventManager.SetValue(AEO_Events.SESSION, Profile.DailySessionCount);
    }

    static Task OnCompleteInitializeEvent(IProgress<float>? progress)
    {
        var start = Clock.RealTime;
        if (!NativeInterface.InitPlugin())
            AnalyticsHelper.LogEvent("AsycTaskNotExist", "", "");
        R7NLogger.Log(
            Invariant($"AnalyticsManager.OnCompleteInitializeEvent: END {TimeSpan.FromSeconds(Clock.RealTime - start)}"));
        progress?.Report(1);
        return Task.CompletedTask;
    }
}
