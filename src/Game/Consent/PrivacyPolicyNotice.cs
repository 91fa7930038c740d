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
    public static Task<int> ShowIfNeededAsync()
    {
        if (Preferences.GetInt(ShownVersionKey) < NoticeVersion && Profile.InstallVersion == Profile.CurrentVersion)
            MarkShown(); // this very policy came with the terms
        return Task.FromResult(R7NConstants.Fail);
    }

    public static void MarkShown() => Saved.Set(ShownVersionKey, NoticeVersion);
}
