using Cellora.Ads;
using Cellora.Analytics;

namespace Cellora.Consent;

/// <summary>
/// Tells analytics whether a player in the United States has opted out: once for each change, not at each start.
/// </summary>
[Guarded(GuardFamily.Platform)]
static class UsOptOutLogger
{
    const string LAST_LOGGED_KEY = "JXCONSENT_US_OPTOUT_LOGGED";
    const string EVENT_NAME = "r7n_us_optout";
    const string OPTED_OUT = "opted_out";
    const string NOT_OPTED_OUT = "not_opted_out";

    public static void AfterSceneLoad() => UmpPrivacySignal.OnUsOptOutChanged += OnUsOptOutChanged;

    static void OnUsOptOutChanged(UsOptOutState state) => TaskManager.ExecuteOnMainThread(() => LogIfChanged(state));

    /// <summary>What analytics refuses is not remembered, so it is sent again next time.</summary>
    static void LogIfChanged(UsOptOutState state)
    {
        if (ToLogValue(state) is not { } value || Preferences.GetText(LAST_LOGGED_KEY) == value)
            return;
        if (AnalyticsHelper.LogEvent(EVENT_NAME, value))
            Saved.Set(LAST_LOGGED_KEY, value);
    }

    static string? ToLogValue(UsOptOutState state) => state switch
    {
        UsOptOutState.NotOptedOut => NOT_OPTED_OUT,
        UsOptOutState.OptedOut => OPTED_OUT,
        _ => null,
    };
}
