/*
 * Runs the settings popup: each switch writes its option and then has the running game apply it.
 * SetBtn is the way back, copying the stored options, the season state and the consent rules into
 * the controls, and ending with ShowAccount for the account area. It runs on entry and again after
 * a click that changes what is shown. The handlers for privacy and account deletion raise
 * consentCurtain while they wait and lower it in a finally block.
 */
using Cellora.Ads;
using Cellora.Consent;
using Cellora.Data;
using Cellora.Flow;
using Cellora.Play;
using Cellora.Quests;

namespace Cellora.Settings;

/// <summary>The player's switches, his account, and the ways to help and to his privacy choices.</summary>
[Guarded]
sealed partial class SettingPopupHandler : PopupHandler
{
    bool sendThisSession;

    static Options Options => DataContainer.Data.options;

    public static bool IsChristmasTheme() => Preferences.GetText("THEME_NAME", "classic") == "christmas";

    public override void OnWillEnter(object? param)
    {
        SetBtn();
        consentCurtain.Active = false;
        // The search keeps a frame that is entered again from getting a second dropdown.
        if (CheatThemeDropdown.IsOffered && frame.FindBelow<CheatThemeDropdown>() is null)
            frame.Add(new CheatThemeDropdown());
    }

    public override void OnEscape()
    {
        // While the curtain is up a consent or deletion dialog is still awaited, so escape is
        // swallowed and the popup stays beneath it.
        if (consentCurtain.Active)
            return;
        CustomJxSoundHelper.Play(SoundButton.ClickSound);
        Close();
    }

    void OnClickSettingBgm(bool isOn)
    {
        JxSoundHelper.EnableBGM = isOn;
        Options.SaveMarked("SettingPopupHandler.OnClickSettingBgm", record => record.bgm = isOn);
        // Switching off also stops what is playing now, at once and without a fade; BGMSetting
        // follows in both cases.
        if (!isOn)
            JxSoundHelper.StopBGMAll(useFade: false);
        Director.BGMSetting(setAdVolume: true);
    }

    void OnClickSettingSfx(bool isOn)
    {
        Options.SaveMarked("SettingPopupHandler.OnClickSettingSfx", record => record.sfx = isOn);
        Director.SFXSetting();
    }

    void OnClickNotice(bool isOn) => Options.SaveMarked("SettingPopupHandler.OnClickNotice", record => record.notice = isOn);

    void OnClickConserveBattery(bool isOn)
    {
        // Set on the record directly and stored by SaveContext, unlike the switches above, which
        // go through SaveMarked. The Director is told last, once the new value is in place.
        Options.record.conserveBattery = isOn;
        Options.SaveContext();
        Director.ConserveBatterySetting();
    }

    void OnClickBgAnimation(bool isOn) => BgAnimationOption.IsOn = isOn;

    /// <summary>The music of a level plays on.</summary>
    void OnClickThemeToggle(bool isOn)
    {
        // Without a manager or outside an event season the click changes nothing, and SetBtn then
        // puts the switch back to the stored state. On the play page shouldRefresh is false.
        if (SeasonEventManager.Instance is { IsEventSeason: true } seasons)
            seasons.ToggleEvent(isOn, shouldRefresh: SceneBridge.CurrentSceneName() != PlaySceneHandler.PageName);
        SetBtn();
    }

    void OnClickTutorial() => BlockPopupTransition.PopupAnimation(static () => PopupManager.Show("TutorialPopup", false));

    void OnClickLogUpload()
    {
        sendThisSession = true;
        SetBtn();
        Director.UploadLog(static error =>
        {
            var hasArrived = string.IsNullOrEmpty(error);
            NativeInterface.ShowAlert(hasArrived ? "Notice" : "Fail", hasArrived ? "Upload Log Successfully" : error, "OK", null);
            // The cache goes only after an empty error, so logs that failed to arrive are still
            // there for another try.
            if (hasArrived)
                Director.DeleteCache();
        });
    }

    async Task OnClickPrivacyPolicy()
    {
        consentCurtain.Active = true;
        try { await AskForPrivacyChoices(); }
        finally { consentCurtain.Active = false; }
    }

    static async Task AskForPrivacyChoices()
    {
        // The US options win when both conditions hold; when neither does, the method returns at
        // once and the curtain drops again.
        if (UmpHelper.IsUsPrivacyOptionsRequired)
            await UmpHelper.ShowPrivacyOptionsAsync();
        else if (Platform.IsNeedTargetingAdsAgree())
        {
            // Turns the callback into something to await. It has to come exactly once: without it
            // the curtain would stay up, and a second SetResult throws.
            var answered = new TaskCompletionSource();
            JxConsentHelper.ShowOptOutAdsSetting(answered.SetResult);
            await answered.Task;
        }
    }

    void SetBtn()
    {
        var (options, seasons) = (Options.record, SeasonEventManager.Instance);
        (bgm.IsOn, sfx.IsOn, notice.IsOn, battery.IsOn) = (options.bgm, options.sfx, options.notice, options.conserveBattery);
        bgAnimation.IsOn = BgAnimationOption.IsOn;
        (themeBtn.Active, themeBtn.IsOn) = (seasons.IsEventSeason, seasons.IsToggleOn);
        // Sending hides the button through sendThisSession, whether or not the upload succeeds.
        logButton.Active = Profile.IsLogRemote && !sendThisSession;
        consentButton.Active = Platform.IsNeedTargetingAdsAgree() || UmpHelper.IsUsPrivacyOptionsRequired;
        ShowAccount();
    }
}
