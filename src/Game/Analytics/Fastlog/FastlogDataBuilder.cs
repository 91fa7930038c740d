/*
 * Builds the records of the log service in two steps. TryCreateSkerryLogSavingData runs when the
 * event happens and collects the fixed fields and the parameters, escaped and in the order of the
 * query. TryCreateSkerryLogLoadingData runs just before sending and only rewrites the date, since
 * the server's clock may not be known earlier. Platform name and date text are shared with
 * FastlogLight.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Cellora.Net;

namespace Cellora.Analytics;

/// <summary>
/// Makes the flat records of the log service: what is known about device and player, then the event's own parameters.
/// </summary>
[Guarded(GuardFamily.Service)]
sealed class FastlogDataBuilder(Dictionary<string, string> userProperties)
{
    const string DATE_FORMAT = "yyyy-MM-dd HH:mm:ss 'GMT'";
    const string TaloranId_Key = "TaloranId";
    const string LogDate = "logdate";
    const string InstallTime = "it";

    /// <summary>
    /// The first match wins, so a Mac reports IOS, and whatever is none of the three reports Linux.
    /// </summary>
    public static string PlatformName =>
        ApplicationUtil.IsRuntimeIOS || ApplicationUtil.IsRuntimeOSX ? "IOS"
        : ApplicationUtil.IsRuntimeAndroid ? "ANDROID"
        : ApplicationUtil.IsRuntimeWindows ? "Windows"
        : "Linux";

    /// <summary>
    /// The fields to send now. Their date is the moment of the event by the server's clock, however wrong the device's is.
    /// </summary>
    public static bool TryCreateSkerryLogLoadingData(
        LogSchema queriedLog, [NotNullWhen(true)] out OrderedDictionary<string, string>? logData)
    {
        // With the device ten minutes fast the offset is -10 minutes, and an event stamped 12:05
        // goes out as 11:55. TimeStamp itself stays unchanged, so making the same record ready
        // twice doesn't shift it twice.
        var offset = ServerTime.Instance.GetServerTime(withoutJump: true) - Clock.UtcNow;
        queriedLog.Log[LogDate] = Escape(DateText(queriedLog.TimeStamp + offset));
        logData = queriedLog.Log;
        return true;
    }

    /// <summary>False when the guard has caught a failure.</summary>
    public bool TryCreateSkerryLogSavingData(
        string eventName, Dictionary<string, string> eventParam, [NotNullWhen(true)] out LogSchema? logSchema)
    {
        // Both values go into the record and into its fields, so a record that is sent twice
        // carries the same log_guid.
        var (id, time) = (Guid.NewGuid(), Clock.UtcNow);
        var log = new OrderedDictionary<string, string>();
        // Add throws on a repeated key, so the names of the fixed fields must differ from each
        // other.
        foreach (var (key, value) in FixedFields(eventName, time, id))
            log.Add(key, key == InstallTime ? (string)value! : Escape(value)); // that one is stored in the escape of forms
        // The fixed fields are in already and win: a parameter named "v" would be dropped here.
        foreach (var (key, value) in eventParam)
            if (!log.TryAdd(key, Escape(value)))
                R7NLogger.LogWarning(
                    $"The parameter '{key}' of {eventName} is left out: the log service has a field of that name.");
        logSchema = new(id, time, eventName, log);
        return true;
    }

    /// <summary>
    /// The order here is the order in the query. Values are given raw, since the caller escapes
    /// them; only the install time has to be a string that is escaped already.
    /// </summary>
    [NonTryCatchable]
    (string Key, object? Value)[] FixedFields(string eventName, DateTime logTime, Guid logGuid) =>
    [
        ("event", eventName),
        (LogDate, DateText(logTime)),
        ("a", PlatformContext.AppID),
        ("b", NativeInterface.GetBundleIdentifier()),
        ("vid", Profile.VID),
        ("v", Profile.CurrentVersion),
        ("dv", Profile.CurrentVersion + Profile.Prefix),
        ("o", Device.SystemName),
        ("d", Device.Model),
        (InstallTime, Profile.InstallTimeStr),
        ("iv", Profile.InstallVersion + Profile.InstallPrefix),
        ("taloran_id", userProperties.GetValueOrDefault(TaloranId_Key)),
        ("tpc", Platform.TotalPurchaseCount),
        ("tpa", Platform.TotalPurchaseAmount),
        ("ltv", Platform.LTV),
        ("iaa_revenue", Platform.IAARevenue),
        ("iaa_reward_revenue", Platform.IAARewardRevenue),
        ("iaa_reward_imp", Platform.IAARewardImp),
        ("af_id", IAttribution.Current.DeviceId),
        ("c", Profile.Campaign),
        ("af_siteid", Profile.AFSiteID),
        ("media_source", Profile.MediaSource),
        ("af_keywords", Profile.AFKeywords),
        (AnalyticsConstants.AGREED_AD_TARGETING, Platform.IsTargetingAdsAgreed),
        (AnalyticsConstants.AGREED_TOS, Platform.IsTOSAgreed),
        ("log_guid", logGuid),
        ("platform", PlatformName),
    ];

    /// <summary>
    /// The GMT is literal text and nothing is converted, so the argument must be in UTC already.
    /// </summary>
    public static string DateText(DateTime utc) => utc.ToString(DATE_FORMAT, CultureInfo.InvariantCulture);

    static string Escape(object? value) => Uri.EscapeDataString(AnalyticsUtils.TextOf(value));
}
