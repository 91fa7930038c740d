namespace Cellora.Account;

/// <summary>This platform asks nobody about tracking, and has no id for advertisers.</summary>
static class ATTChecker
{
    static ATTChecker() => App.Resetting += () => PretendedStatus = null;

    /// <summary>For tests of the limited sign-in.</summary>
    public static ATTrackingAuthorizationStatus? PretendedStatus { get; set; }

    public static ATTrackingAuthorizationStatus GetAuthorizationStatus() =>
        PretendedStatus ?? ATTrackingAuthorizationStatus.AUTHORIZED;

    public static string? GetIdentifierForAdvertising()
    {
        R7NLogger.Log($"TaloranFacebook :: Platform '{Device.SystemName}' not supported");
        return null;
    }
}
