using Cellora.Ads;

namespace Cellora.Consent;

// Personalised ads: the ad service asks in its own form. Only where it has none does our window.
partial class JxConsentBehaviour
{
    public async Task<int> BeginCmp()
    {
        if (!UmpHelper.UmpImplemented)
            return R7NConstants.Success;

        using var screenLock = new ScreenLock();
        var result = await UmpHelper.ShowConsent();
        KeepDecision(result.Status);
        switch (result.Status)
        {
            case UmpStatusType.Agreed or UmpStatusType.Rejected:
                return R7NConstants.Success;
            case UmpStatusType.NotRequired or UmpStatusType.Obtained:
                R7NLogger.Log($"BeginCmp :: {result.Status}");
                return R7NConstants.Success;
            default:
                R7NLogger.LogWarning($"BeginCmp :: {result.Status} : {result.Message}");
                return R7NConstants.Fail;
        }
    }

    /// <summary>The callback tells when the choice has ended: with our own window the task ends long before.</summary>
    public async Task<int> ShowOptOutAdsSetting(Action? callback)
    {
        if (!UmpHelper.UmpImplemented)
            return Ask(callback, ShowTargetingAds);

        using var screenLock = new ScreenLock();
        var status = await ShowFormAgain();
        callback.Raise();
        return status;
    }

    static async Task<int> ShowFormAgain()
    {
        var result = await UmpHelper.ShowConsentAgain();
        KeepDecision(result.Status);
        var remark = result.Status switch
        {
            UmpStatusType.Agreed or UmpStatusType.Rejected => null,
            UmpStatusType.NotRequired => "NotRequired",
            UmpStatusType.NoInstance or UmpStatusType.UpdateError or UmpStatusType.ShowError =>
                $"{result.Status} : {result.Message}",
            _ => $"result type {result.Status} is not supported type",
        };
        if (remark is not null)
            R7NLogger.Log($"ShowOptOutAdsSetting :: {remark}");
        if (result.Status == UmpStatusType.NotRequired)
            ShowNothingToChoose();
        return R7NConstants.Success;
    }

    /// <summary>The player has pressed a button for the form, and none comes.</summary>
    static void ShowNothingToChoose() => NativeInterface.ShowAlertWithLinks("Privacy options",
        "There is nothing to choose: these ads need no consent. Our Privacy Policy says what the game stores and sends.",
        "OK", ["Privacy Policy"], [PrivacyPolicyNotice.PolicyUrl], static _ => { });

    [NonTryCatchable]
    static void KeepDecision(UmpStatusType status)
    {
        if (status is UmpStatusType.Agreed or UmpStatusType.Rejected)
            Platform.IsTargetingAdsAgreed = status == UmpStatusType.Agreed;
        if (status == UmpStatusType.Rejected)
            IsGdprRejected = true;
        else if (status is UmpStatusType.Agreed or UmpStatusType.NotRequired && IsGdprRejected)
            IsGdprRejected = false;
    }
}
