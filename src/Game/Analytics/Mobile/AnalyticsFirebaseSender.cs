/*
 * Passes a fixed choice of events, and all user properties, on to the mobile analytics service.
 * SendLog drops an event whose name isn't listed, converts the parameters of the others and leaves
 * the call to FirebaseInitializer, which guards against using the service before it is ready. The
 * constructor registers the sender for application events, and through these OnApplicationQuit
 * closes the service.
 */
using static Cellora.Analytics.FirRecommendEvents;

namespace Cellora.Analytics;

/// <summary>
/// Takes events to the mobile analytics service: only those that are evaluated there, for it knows only so many names.
/// </summary>
[Guarded(GuardFamily.Platform)]
[SendInterface(typeof(IAnalyticsSender))]
sealed class AnalyticsFirebaseSender : IAnalyticsSender, IApplicationEventListener, IUserPropertyListener
{
    const int LongestText = 100;

    /// <summary>
    /// Names are compared exactly, case included. An event that is missing here is dropped without
    /// a message, so a new one has to be added before it can arrive.
    /// </summary>
    readonly HashSet<string> recommendedEvents =
    [
        AEO_Events.FIRSTDAY_PLAY_TIME, AEO_Events.PLAY_TIME, AEO_Events.SESSION, AEO_Events.CLEAR_LEVEL, AEO_Events.CONTINUE,
        AEO_Events.INTERSTITIAL, AEO_Events.VIDEO, AEO_Events.PURCHASE, AEO_Events.GAIN_COIN_PRICE, AEO_Events.USE_COIN_PRICE,

        AEO_CV30_Events.PLAY_TIME, AEO_CV30_Events.SESSION, AEO_CV30_Events.CLEAR_LEVEL, AEO_CV30_Events.CONTINUE,
        AEO_CV30_Events.INTERSTITIAL, AEO_CV30_Events.VIDEO, AEO_CV30_Events.PURCHASE, AEO_CV30_Events.GAIN_COIN_PRICE,
        AEO_CV30_Events.USE_COIN_PRICE,

        "AEO_LEVEL_10", "AEO_LEVEL_30", "AEO_LEVEL_50", "AEO_LEVEL_100", "AEO_PTIME_10", "AEO_PTIME_40", "AEO_PTIME_60",
        "AEO_RVADS_1", "AEO_RVADS_3", "AEO_RVADS_5", "AEO_CONT_1", "AEO_CONT_3", "AEO_CONT_5",

        AD_IMPRESSION, EARN_VIRTUAL_CURRENCY, JOIN_GROUP, LOGIN, PURCHASE, REFUND, SEARCH, SELECT_CONTENT, SHARE, SIGN_UP,
        SPEND_VIRTUAL_CURRENCY, TUTORIAL_BEGIN, TUTORIAL_COMPLETE, LEVEL_END, LEVEL_START, LEVEL_UP, POST_SCORE,
        UNLOCK_ACHIEVEMENT,
    ];

    public AnalyticsFirebaseSender() => ApplicationEventHelper.AddListener(this);

    public ANALYTICS_TYPE AnalyticsType => ANALYTICS_TYPE.FIREBASE;

    /// <summary>Late, so that the service is closed after the last events of the others.</summary>
    public int CallbackOrder => 32;

    public bool IsRecommendedEventName(string eventName) => recommendedEvents.Contains(eventName);

    public void SendLog(string eventName, EventParameters eventParameters, ANALYTICS_TYPE analyticsType = ANALYTICS_TYPE.NONE)
    {
        if (!IsRecommendedEventName(eventName))
            return;

        // Converted now and not inside the action, so the parameters sent are those of this moment
        // even if the action runs later.
        var parameters = CreateFirebaseLogData(eventName, eventParameters.GetDict());
        FirebaseInitializer.InvokeWithInitSafety(() =>
        {
            R7NLogger.Log($"AnalyticsFirebaseSender.SendLog::eventName: {eventName}, data: {eventParameters.ToJson()}");
            IMobileAnalytics.Current.LogEvent(eventName, parameters);
        });
    }

    public void OnSetUserProperty(string key, string value)
    {
        R7NLogger.Log($"AnalyticsFirebaseSender.SetUserProperty::key: {key}, value: {value}");
        FirebaseInitializer.SetUserPropertyWithInitSafety(key, value);
    }

    public void OnApplicationFocus(bool focused) { }

    public void OnApplicationPause(bool paused) { }

    public void OnApplicationQuit()
    {
        // If this is false, the service is neither touched nor closed.
        if (!FirebaseInitializer.CheckAndFixedFirebase)
            return;
        // Detached before closing, so that no token reaches the handler from a service that is
        // shutting down.
        IMobileAnalytics.Current.TokenReceived -= FirebaseInitializer.OnFIRTokenReceived;
        IMobileAnalytics.Current.Close();
    }

    /// <summary>
    /// OfType drops the entries that came back as null, so one unusable parameter doesn't cost the
    /// event its others.
    /// </summary>
    static MobileParameter[] CreateFirebaseLogData(string eventName, Dictionary<string, object?> paramDict) =>
        [.. paramDict.Select(entry => ConvertEntryToParameter(entry.Key, entry.Value, eventName)).OfType<MobileParameter>()];

    /// <summary>
    /// Only a double goes as a number. An int 3 or a float 1.5 doesn't match that case and is sent
    /// as text by the last one. A null value throws, and the guard is what turns this into the null
    /// result that CreateFirebaseLogData filters out.
    /// </summary>
    static MobileParameter? ConvertEntryToParameter(string key, object? value, string eventName) => value switch
    {
        string text => new(key, Shortened(text, key, eventName)),
        double number => new(key, Number: number),
        null => throw new ArgumentException($"The parameter '{key}' of {eventName} has no value, and is left out."),
        _ => new(key, AnalyticsUtils.TextOf(value)),
    };

    static string Shortened(string text, string key, string eventName)
    {
        // A text of exactly 100 characters passes without a warning. The slice of ten can't run
        // past the end, as the text is longer than 100 here.
        if (text.Length > LongestText)
            R7NLogger.LogWarning($"String parameter values can be up to {LongestText} characters long.: " +
                $"({eventName}, {key}, {text[..10]})");
        return AnalyticsUtils.TruncateText(text, LongestText);
    }
}
