using Cellora.Ads;

namespace Cellora.Consent;

/// <summary>Tells players who came with an earlier version of the game, once, that the privacy policy has changed.</summary>
[Guarded]
static class PrivacyPolicyNotice
{
    /// <summary>Raise it when the policy changes.</summary>
    const int NoticeVersion = 1;

    const string ShownVersionKey = "PrivacyPolicyNoticeVersion";

    public static string PolicyUrl => JxConsentSetting.Load().privacyPolicyURL;

    /// <summary>Succeeds only when the player has accepted it just now.</summary>
    public static async Task<int> ShowIfNeededAsync()
    {
        if (Preferences.GetInt(ShownVersionKey) >= NoticeVersion)
            return R7NConstants.Fail;
        if (!Preferences.Has(ShownVersionKey) && Profile.InstallVersion == Profile.CurrentVersion)
        {
            MarkShown(); // this very policy came with the terms
            return R7NConstants.Fail;
        }
        if (await Show() != PrivacyPolicyPopupResult.Accept)
            return R7NConstants.Fail;
        MarkShown();
        return R7NConstants.Success;
    }

    public static void MarkShown() => Saved.Set(ShownVersionKey, NoticeVersion);

    static async Task<PrivacyPolicyPopupResult> Show()
    {
        if (PrivacyPolicyPopup.IsShowing)
            return PrivacyPolicyPopupResult.None; // its answer goes to whoever opened it: we would wait for ever

        var config = new PrivacyPolicyPopupConfig
        {
            PolicyUrl = PolicyUrl, CloseOnBackdropClick = false, CloseOnEscapeKey = false, ShowCloseButton = false,
        };
        var answer = new TaskCompletionSource<PrivacyPolicyPopupResult>();
        PrivacyPolicyPopup.Show(config, result => answer.TrySetResult(result));
        return await answer.Task;
    }
}
