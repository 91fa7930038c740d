/*
 * Translates a store's answer into an update of PlatformSignal.Model, whose first decision ends
 * the wait in PlatformSignalChecker.CheckAge. Verified, error and unknown answers go straight to
 * the model. A supervised one is packed into a Supervisor, then handed to TakeSupervised, which
 * lets the country decide whether the player counts as a minor. The object holds no state of its
 * own.
 */
using Cellora.Analytics;

namespace Cellora.Consent;

/// <summary>
/// Takes a store's answer about the player's age, on any thread. The methods have the names by which it calls them.
/// </summary>
sealed class ProxyCallback
{
    public void onVerified()
    {
        R7NLogger.Log("onVerified");
        PlatformSignal.Model.Verified();
    }

    public void onError(string? errorMessage)
    {
        errorMessage ??= "Unknown Error";
        R7NLogger.Log($"onError: {errorMessage}");
        PlatformSignal.Model.Error(errorMessage);
    }

    public void onUnknown(string? reason)
    {
        // The same reason may come as a number or as a name. Null and unlisted texts become Other,
        // not Unknown.
        var meaning = reason switch
        {
            "4" or "UNKNOWN" => AgeSignalUnknownReason.Unknown,
            "5" or "DECLARED" => AgeSignalUnknownReason.Declared,
            "NOT_ELIGIBLE" => AgeSignalUnknownReason.NotEligible,
            _ => AgeSignalUnknownReason.Other,
        };
        R7NLogger.Log($"onUnknown: reason={reason} → {meaning}");
        PlatformSignal.Model.Unknown(meaning);
    }

    public void onSupervised(int ageLower, int ageUpper, string? result, string? id, string? mostRecentApprovalDate)
    {
        // Compares exact names, so a number such as "1" or a different case is not accepted as a
        // status; null and new names become UNKNOWN.
        var status = Enum.GetValues<UserStatus>().FirstOrDefault(known => known.ToString() == result, UserStatus.UNKNOWN);
        // If handling the answer throws, the model is still given an outcome, so the waiting check
        // can end.
        if (!Attempt.Run(() => Take(new(ageLower, ageUpper, status, id, mostRecentApprovalDate))))
            PlatformSignal.Model.Unknown(AgeSignalUnknownReason.Other);
    }

    static void Take(Supervisor answer)
    {
        var (ageLower, ageUpper, status, id, date) = answer;
        R7NLogger.Log($"onSupervised: ageLower={ageLower}, ageUpper={ageUpper}, user status is {status}, "
            + $"id is {id}, mostRecentApprovalDate: {date}");
        if (string.IsNullOrEmpty(id))
            AnalyticsHelper.LogEvent(Controllers.eventName, "test", id, date);
        R7NLogger.Log($"onSupervised: locale={RegionHelper.CurrentLocale()}, isTarget={PlatformSignalChecker.IsTarget()}");
        // SUPERVISED and UNKNOWN both fall to Ok: the player is still passed on as supervised,
        // only without an open or refused change.
        PlatformSignalChecker.TakeSupervised(ageLower, ageUpper, status switch
        {
            UserStatus.SUPERVISED_APPROVAL_PENDING => SignificantChangeStatus.Pending,
            UserStatus.SUPERVISED_APPROVAL_DENIED => SignificantChangeStatus.Denied,
            UserStatus.CONSENT_NOT_GRANTED => SignificantChangeStatus.NotGranted,
            _ => SignificantChangeStatus.Ok,
        });
    }
}
