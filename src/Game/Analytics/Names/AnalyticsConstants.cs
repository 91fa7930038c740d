namespace Cellora.Analytics;

static class AnalyticsConstants
{
    /// <summary>The attribution service gets only what is addressed to it.</summary>
    public const ANALYTICS_TYPE DEFAULT_ANALYTICS_TYPE = ANALYTICS_TYPE.SKERRY | ANALYTICS_TYPE.FIREBASE;

    public const int MAX_FUNNEL_LEVEL = 5;

    // Events.
    public const string SESSION_EVENT = "session";
    public const string ACCOUNT_DELETION = "account_deletion";
    public const string ENTER_LEVEL = "enter_level";
    public const string CLEARED_LEVEL = "cleared_level";

    // User properties. The short ones: vendor id, installed version, time of installation, present version.
    public const string AGREED_AD_TARGETING = "agreed_ad_targeting";
    public const string AGREED_TOS = "agreed_tos";
    public const string VID = "vid";
    public const string IV = "iv";
    public const string IT = "it";
    public const string V = "v";
}
