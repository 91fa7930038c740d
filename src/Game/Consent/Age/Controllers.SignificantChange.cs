/*
 * Tells listeners whether a parent's consent is needed, and shows the player a notice about it.
 * ReportChange starts a request on iOS, while elsewhere it only passes on the present state.
 * FollowSignificantChanges hooks the events through which later changes and answers arrive on iOS.
 * All these paths end in the same two methods, one dropping repeated values and the other showing
 * the notice, and both work on the static fields here until ForgetSignificantChange resets them.
 */
using Cellora.Analytics;

namespace Cellora.Consent;

// A parent may have to approve a large change of the game. The player is told once in a run; nothing is locked here.
partial class Controllers
{
    /// <summary>
    /// Null until something was told, so the first value goes out even if it is false.
    /// </summary>
    static bool? lastRequiresNotified;
    static bool isNoticeSuppressed;
    static bool canShowNoticeOnNextIosResponse;
    static bool wasNoticeShown;

    /// <summary>
    /// Raised only when the value differs from the last one told. Who subscribes late has to read
    /// RequiresSignificantChangeConsent for the present state.
    /// </summary>
    public static event Action<bool>? OnSignificantChangeConsentChanged;

    /// <summary>On Android the store keeps it, and tells it with the age. On iOS we have to keep it ourselves.</summary>
    public static SignificantChangeStatus SignificantChange =>
        ApplicationUtil.IsRuntimeIOS ? SignificantChangeConsent.Current
        : ApplicationUtil.IsRuntimeAndroid && LastResult is { } result ? result.SignificantChange
        : SignificantChangeStatus.Ok;

    public static bool RequiresSignificantChangeConsent => SignificantChange != SignificantChangeStatus.Ok;

    public static void ReportChange(string changeId, string updateDescription) => Attempt.Run(() =>
    {
        if (ApplicationUtil.IsRuntimeIOS)
        {
            Attempt.Run(() => ReportIosChange(changeId, updateDescription), "ReportIosChange failed: ");
            return;
        }
        NotifySignificantChangeConsentChanged(RequiresSignificantChangeConsent);
        ShowNotiPopup();
    }, "ReportChange failed: ");

    /// <summary>No notice yet: the parent has had no chance to answer.</summary>
    static void ReportIosChange(string changeId, string updateDescription)
    {
        // Read before the request, which may itself change the answer.
        var wasRequired = RequiresSignificantChangeConsent;
        isNoticeSuppressed = true;
        try
        {
            // If this throws, the notice is released again, but the two steps after the block are
            // skipped and the failure is logged by the caller.
            SignificantChangeConsent.Request(changeId, updateDescription);
        }
        finally
        {
            isNoticeSuppressed = false;
        }
        // For a first change this is false, and the answer brings no notice. If consent was
        // already due when another change is reported, the next answer may bring one.
        canShowNoticeOnNextIosResponse = wasRequired;
        NotifySignificantChangeConsentChanged(RequiresSignificantChangeConsent);
    }

    static void FollowSignificantChanges()
    {
        // Removed before it is added, so that calling this again doesn't leave two subscriptions.
        SignificantChangeConsent.OnRequiresChanged -= OnRequiresChanged;
        SignificantChangeConsent.OnRequiresChanged += OnRequiresChanged;
        SignificantChangeConsent.OnResponseReceived -= OnResponseReceived;
        SignificantChangeConsent.OnResponseReceived += OnResponseReceived;
    }

    static void OnRequiresChanged(bool requires)
    {
        NotifySignificantChangeConsentChanged(requires);
        if (requires && !isNoticeSuppressed)
            ShowNotiPopup();
    }

    static void OnResponseReceived(SignificantChangeStatus status)
    {
        NotifySignificantChangeConsentChanged(RequiresSignificantChangeConsent);
        // An approval shows nothing even so, as ShowNotiPopup asks again whether consent is
        // required.
        if (canShowNoticeOnNextIosResponse)
            ShowNotiPopup();
        // Used up by any answer, whether a notice came of it or not.
        canShowNoticeOnNextIosResponse = false;
    }

    static void NotifySignificantChangeConsentChanged(bool requires)
    {
        if (lastRequiresNotified == requires)
            return;
        // Set before the listeners run, so one that causes the same report again doesn't start a
        // loop.
        lastRequiresNotified = requires;
        Attempt.Tell(OnSignificantChangeConsentChanged, requires, "OnSignificantChangeConsentChanged subscriber threw: ");
    }

    static void ShowNotiPopup()
    {
        const string message = "A significant app change requires parental consent. You can continue once it is approved.";
        if (!RequiresSignificantChangeConsent || wasNoticeShown)
            return;
        // Set before the alert, so one that fails to show is not tried again.
        wasNoticeShown = true;
        AnalyticsHelper.LogEvent(eventName, "SignificantChangeGated", SignificantChange.ToString());
        Attempt.Run(() => NativeInterface.ShowAlert("Notice", message, "OK", null),
            "SignificantChange notice ShowAlert failed: ");
    }

    static void ForgetSignificantChange()
    {
        (OnSignificantChangeConsentChanged, lastRequiresNotified) = (null, null);
        // Lets the notice appear once more. The hooks made by FollowSignificantChanges stay in
        // place.
        isNoticeSuppressed = canShowNoticeOnNextIosResponse = wasNoticeShown = false;
    }
}
