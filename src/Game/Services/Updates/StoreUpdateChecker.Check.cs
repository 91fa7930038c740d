/*
 * Check waits for a network, asks both sources at the same time and lets VersionSuggestion.Choose
 * pick from their answers. The pick goes into the shared field suggestion, from which the rest of
 * the class answers its callers. HasSources must have returned true before, since AskSources uses
 * both sources without a test for null. Callbacks hear of the result first, then the analytics
 * events are sent.
 */
using Cellora.Analytics;

namespace Cellora.Services;

// One check, and what is reported of it.
partial class StoreUpdateChecker
{
    /// <summary>
    /// Holds the bundle version that was running when an update was last forced. It is deleted by a
    /// check that forces none.
    /// </summary>
    const string LastVersionKey = "storeupdate_lastversion";

    static bool HasSources()
    {
        if (StoreVersionGetter is null)
            Corvane.Debugger.Warning("StoreVersionGetter is null! Please check!");
        if (VersionSuggestionsGetter is null)
            Corvane.Debugger.Warning("VersionSuggestionsGetter is null! Please check!");
        return StoreVersionGetter != null && VersionSuggestionsGetter != null;
    }

    static async Task Check()
    {
        if (!Device.IsOnline)
            await Frames.Until(() => Device.IsOnline);

        var local = LocalVersionGetter.Get();
        var (store, suggestions) = await AskSources();
        Tell($"localVersion: {local}");
        Tell($"storeVersion: {store}");
        Tell($"request: {string.Join(" | ", suggestions)}");
        suggestion = VersionSuggestion.Choose(suggestions, local, store);
        Tell($"VersionSuggestion: {suggestion}");

        // This has to stand between storing the suggestion and raising the event. IsNeedUpdate is
        // false while a check is in progress, so a callback that asks it would otherwise be told
        // no.
        IsProgressing = false;
        OnCheckCompleted.Raise(suggestion);
        ReportCheck(local, store);
        ReportForcedUpdate();

        static void Tell(string text) => Corvane.Debugger.Verbose("StoreUpdateChecker.Initialize After: " + text);
    }

    /// <summary>When the time is up, each source answers with the best that it has.</summary>
    static async Task<(R7NVersion, IReadOnlyList<VersionSuggestion>)> AskSources()
    {
        var seconds = await Configuration.GetAsync(TimeoutConfigKey, -1f);
        // A setting of zero or less, such as the -1 used above, gives the default: at a Clock.Time
        // of 10 the end is 13.
        var end = Clock.Time + (seconds > 0 ? seconds : DefaultTimeoutSeconds);
        using var timeout = new CancellationTokenSource();
        var (store, suggestions) = (StoreVersionGetter!.Get(timeout.Token), VersionSuggestionsGetter!.Get(timeout.Token));
        await Frames.Until(() => (store.IsCompleted && suggestions.IsCompleted) || Clock.Time >= end);
        // Stops a source that is still waiting, so that the awaits below can end. When both have
        // completed, it changes nothing for them.
        timeout.Cancel();
        return (await store, await suggestions);
    }

    static void ReportCheck(R7NVersion local, R7NVersion store)
    {
        var chosen = suggestion ?? new();
        AnalyticsHelper.LogEvent("storeupdate_custom",
            $"isNeeded : {IsNeedUpdate()}", $"isTimeOut : {IsProgressing}", $"localVer : {local}", $"storeVer : {store}",
            $"suggestVer : {chosen.TargetVersion}", $"suggestPriority : {chosen.UpdatePriority}",
            $"suggestMsg : {chosen.message}");
    }

    /// <summary>The check after a forced update tells whether the player has followed it.</summary>
    static void ReportForcedUpdate()
    {
        var running = NativeInterface.GetBundleVersion();
        // If 1.2 was stored and 1.3 runs now, the event carries true; if 1.2 still runs, it
        // carries false. Nothing is sent when the last check forced no update.
        if (Preferences.GetText(LastVersionKey, null) is { } last)
            AnalyticsHelper.LogEvent("storeupdate_didupdated", running != last, running);

        if (suggestion?.UpdatePriority == UpdatePriority.MustImmediately)
            Preferences.Set(LastVersionKey, running);
        else
            Preferences.Delete(LastVersionKey);
    }
}
