using System.Globalization;
using Cellora.Analytics;
using Cellora.Consent;
using Cellora.Services;

namespace Cellora.Flow;

/// <summary>The second scene: fetches the remote settings, shows the notices that they bring, and loads the game.</summary>
[Guarded]
sealed class LoadingHandler : Component
{
    public const string SceneName = "Loading";

    /// <summary>The part of the bar that stands for the waiting; the rest is the load.</summary>
    const float WaitingShare = 0.3f;
    const float CreepPerSecond = 0.1f;

    readonly LoadingScreen screen = new();
    SceneLoad? playLoadOp;
    double bootTime;

    public static SceneObject Layout()
    {
        var handler = new LoadingHandler();
        return new() { handler, handler.screen };
    }

    /// <param name="edge">"IN" when the load begins, "OUT" when the game is up.</param>
    public static void LogLoadTime(string edge) =>
        AnalyticsHelper.LogEvent("LoadCompleteTime", ((float)Clock.RealTime).ToString(CultureInfo.InvariantCulture), edge);

    /// <summary>Where the bar is heading.</summary>
    /// <param name="loaded">The engine's figure, once the load has begun.</param>
    public static float Target(float waited, float? loaded) => loaded is { } progress
        ? float.Lerp(WaitingShare, 1, Math.Clamp(progress / SceneLoad.Built, 0, 1))
        : Math.Min(WaitingShare, CreepPerSecond * waited);

    protected override void OnStarted()
    {
        bootTime = Clock.UnscaledTime;
        ColoredDebugger.Log($"Loading Start {Clock.Now}");
        StartGameAsync().Forget();
    }

    /// <summary>At most its whole length in a second.</summary>
    protected override void OnFrame()
    {
        var way = Target((float)(Clock.UnscaledTime - bootTime), playLoadOp?.Progress) - screen.Progress;
        screen.Progress += Math.Clamp(way, -Clock.UnscaledDelta, Clock.UnscaledDelta);
    }

    async Task StartGameAsync()
    {
        await StartSteps.Run(
            R7NRemoteConfigHelper.InitializeAsync,
            StoreUpdateNotice.CheckAndShowStoreUpdatePopupAsync,
            PrivacyPolicyNotice.ShowIfNeededAsync);
        LogLoadTime("IN");
        playLoadOp = Scenes.Load(Director.SceneName);
        ColoredDebugger.Log($"Loading end {Clock.Now}");
    }
}
