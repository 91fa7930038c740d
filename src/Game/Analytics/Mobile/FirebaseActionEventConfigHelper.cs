/*
 * Waits behind FirebaseInitializer until the device check ends, then sets a default, fetches and
 * reads one JSON text into Configs. The fetched text also goes to the preferences, from which a
 * failed fetch is answered. OnFetchComplete follows either outcome, but isn't raised while a fetch
 * is pending, nor where the device lacks the service, because the waiting call is then dropped.
 */
using System.Text.Json;
using static System.FormattableString;
using static Cellora.Analytics.RemoteFetchInfo;

namespace Cellora.Analytics;

/// <summary>
/// Fetches the counters' settings from the mobile analytics service, once in a run. When that fails, the last ones hold.
/// </summary>
[Guarded(GuardFamily.Platform)]
[SendInterface(typeof(ActionEventConfigHelper))]
sealed class FirebaseActionEventConfigHelper : ActionEventConfigHelper
{
    /// <summary>Of the remote value, and of its copy in the preferences.</summary>
    const string CONFIG_DATASET_KEY = "ActionEventConfigDataSet";

    /// <summary>
    /// Replaced as a whole and not changed in place, so an array that a caller took earlier keeps
    /// its old content.
    /// </summary>
    ActionEventConfig[] configs = [];

    public override event Action<ActionEventConfigHelper>? OnFetchComplete;

    public override ActionEventConfig[] Configs => configs;

    static IMobileAnalytics Service => IMobileAnalytics.Current;

    public override void Init()
    {
        R7NLogger.Log("FirebaseActionEventConfigHelper Init!");
        FirebaseInitializer.InvokeWithInitSafety(() => InitWithFirebaseRemoteConfig().Forget());
    }

    async Task InitWithFirebaseRemoteConfig()
    {
        // Set before the fetch, so that a server without this value yields a valid empty list.
        await Service.SetDefaultAsync(CONFIG_DATASET_KEY, "[]");
        await FetchDataAsync();
    }

    async Task FetchDataAsync()
    {
        R7NLogger.Log("Fetching data...");
        // With a maximum age of zero, cached values don't spare the request to the server.
        var fetch = Service.FetchAsync(TimeSpan.Zero);
        // A failed or canceled fetch must not throw here, or the stored copy would not be used;
        // FetchComplete looks at the task for its log line only and decides by FetchInfo.
        await fetch.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ContinueOnCapturedContext);
        await FetchComplete(fetch);
    }

    async Task FetchComplete(Task fetch)
    {
        R7NLogger.Log(fetch.IsCanceled ? "Fetch canceled."
            : fetch.IsFaulted ? "Fetch encountered an error."
            : "Fetch completed successfully!");

        var info = Service.FetchInfo;
        if (info.Status == FetchStatus.Success)
            await UseFetched();
        else if (info.Status == FetchStatus.Failure)
            UseStored(info);
        else
            R7NLogger.Log("Latest Fetch call still pending.");
    }

    async Task UseFetched()
    {
        // Fetched values count only once activated, so this must come before GetValue.
        await Service.ActivateAsync();
        var text = Service.GetValue(CONFIG_DATASET_KEY);
        R7NLogger.Log($"Remote data loaded : {text}");
        configs = SafeDeserialize(text);
        Preferences.Set(CONFIG_DATASET_KEY, text);
        OnFetchComplete.Raise(this);
    }

    void UseStored(RemoteFetchInfo failure)
    {
        if (Preferences.GetText(CONFIG_DATASET_KEY, null) is { } text)
        {
            R7NLogger.Log($"Stored copy loaded : {text}");
            configs = SafeDeserialize(text);
        }
        // Raised even without a stored copy, so that listeners don't wait in vain; Configs then
        // stays as it was.
        OnFetchComplete.Raise(this);
        if (failure.Reason == FailureReason.Throttled)
            R7NLogger.Log(Invariant($"Fetch throttled until {failure.ThrottledUntil}"));
        else if (failure.Reason == FailureReason.Error)
            R7NLogger.Log("Fetch failed for unknown reason");
    }

    static ActionEventConfig[] SafeDeserialize(string jsonStr)
    {
        try
        {
            var records = JsonValidator.Validate(jsonStr) ? Json.Read<ActionEventConfig[]>(jsonStr)! : [];
            // Of three records, one null and one without a key, a single one is left.
            return [.. records.Where(config => config?.key != null)];
        }
        catch (JsonException exception)
        {
            Log.Error($"fail deserialize config : {exception.Message}");
            return [];
        }
    }
}
