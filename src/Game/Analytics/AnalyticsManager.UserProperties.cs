/*
 * Stores the player's properties and passes them to the senders that listen for them. The handlers
 * that BindEvents subscribes supply install time, versions and consent answers, and all of them go
 * through SetUserProperty.
 */
namespace Cellora.Analytics;

// What is known about the player, beside the events.
partial class AnalyticsManager
{
    public void SetUserProperty(string key, string value)
    {
        if (!TryValidateOrConvertKey(key, out var validKey))
            R7NLogger.LogWarning($"UserProperty Key must contain only alphanumeric or underscore, key : {key}");
        // Stored before the consent check, so the value can be read even if no sender is told. It
        // lies under the converted key: "first day" has to be read as "first_day".
        IUserPropertyHolder.UserProperty[validKey] = value;
        if (!HasConsent)
        {
            R7NLogger.Log("AnalyticsManager.SetUserProperty:: EU/US users who don't consent can not use SetUserProperty");
            return;
        }
        foreach (var listener in senders.OfType<IUserPropertyListener>())
            Platform.SafeCallback(listener.OnSetUserProperty, validKey, value);
    }

    void InitUserProperty()
    {
        SetUserProperty(AnalyticsConstants.VID, Profile.VID);
        SetInstallVersion();
        SetUserProperty(AnalyticsConstants.IT, Profile.InstallTimeStr);
        SetVersion();
    }

    void OnProfileSetPrefix()
    {
        SetInstallVersion();
        SetVersion();
    }

    void SetInstallVersion() => SetUserProperty(AnalyticsConstants.IV, Profile.InstallVersion + Profile.InstallPrefix);

    void SetVersion() => SetUserProperty(AnalyticsConstants.V, Profile.CurrentVersion + Profile.Prefix);

    void OnChangeConsentAgreeEvent(Platform.CONSENT type, bool agreed)
    {
        // Every type other than TOS_Agreed is recorded as the answer on ad targeting.
        var key = type == Platform.CONSENT.TOS_Agreed ? AnalyticsConstants.AGREED_TOS : AnalyticsConstants.AGREED_AD_TARGETING;
        SetUserProperty(key, agreed.ToString());
        AnalyticsHelper.LogEvent(type.ToString(), agreed);
    }
}
