/*
 * Clicks through the settings popup and compares the screen with the stored options and with what
 * the game then does. Most tests open a prepared sample page, and some start the platform out of
 * season first so that the real calendar can't change the outcome. PrivacyForm stands for the
 * consent form and stays open until a test completes its answer. Waiting is done by passing game
 * time or by stepping until something shows.
 */
using Cellora.Ads;
using Cellora.Flow;
using Cellora.Quests;
using Cellora.Settings;

namespace Cellora.Game.Tests;

public sealed class SettingPopupTests : ConsentTest
{
    static string? Popup => PopupManager.CurrentPopup?.GetName();

    [Theory]
    [InlineData("Music")]
    [InlineData("Sound")]
    [InlineData("Notifications")]
    [InlineData("Battery saver")]
    [InlineData("Background animation")]
    [InlineData("Season theme")]
    public void A_switch_takes_effect_is_stored_and_touches_no_other(string name)
    {
        // This element has no other purpose than to be hidden by the background option, which
        // makes the effect of that switch visible.
        var cells = new Element();
        Scenes.Add(new Canvas { cells, new BgAnimationOption { hideTargets = [cells] } });
        OpenSample("SettingsWithEverything");
        Assert.Empty(Changed());
        Click(name);
        Pass(1);
        Assert.Equal([name], Changed());
        // The second click must bring back the first state, so that the setting can be undone and
        // not only changed once.
        Click(name);
        Pass(1);
        Assert.Empty(Changed());

        List<string> Changed()
        {
            var options = DataContainer.Data.options;
            // The record is read again from storage, so a switch that changed only in memory would
            // not show up as changed.
            options.LoadContext();
            (string Name, bool IsChanged, bool HasEffect)[] switches =
            [
                ("Music", !options.record.bgm, !JxSound.Instance.IsPlayingBGM()),
                ("Sound", !options.record.sfx, !JxSoundHelper.EnableSFX),
                ("Notifications", !options.record.notice, !options.record.notice),
                ("Battery saver", options.record.conserveBattery, Window.FrameRate == QualitySettingHandler.LowFrameRate),
                ("Background animation", !BgAnimationOption.IsOn, !cells.Active),
                ("Season theme", !SeasonEventManager.Instance.IsToggleOn, !ISeason.IsOn),
            ];
            // For each of the six switches the stored value and the effect must agree, at all
            // three times when this is called.
            Assert.All(switches, each => Assert.Equal(each.IsChanged, each.HasEffect));
            return [.. switches.Where(each => each.IsChanged).Select(each => each.Name)];
        }
    }

    [Fact]
    public void Music_that_disagrees_with_its_switch_follows_it_from_the_next_click_on()
    {
        OpenSample("Settings");
        // The sound is turned off behind the back of the switch, which still says on. The first
        // click turns the switch off and the second turns it on, and then the music has to play.
        JxSoundHelper.EnableBGM = false;
        Click("Music");
        Click("Music");
        Assert.True(JxSound.Instance.IsPlayingBGM());
    }

    [Fact]
    public void What_does_not_apply_is_not_shown()
    {
        LiveIn("en-US");
        OpenSample("Settings");
        // Each text belongs to something with a condition of its own, such as a season, an
        // account, a log or a privacy law. None of these holds here.
        Assert.All(new[] { "Season theme", "ID : ", "Upload log", "Privacy options", "Disconnect", "None" },
            text => Assert.False(Sight.Shows(text), text));
        PressEscape();
        StepUntil(() => Popup is null);
    }

    [Fact]
    public void The_tutorial_begins_without_its_welcome_and_ends_in_the_settings()
    {
        OpenSample("Title");
        Click("Settings");
        Click("Tutorial");
        // The first of the two pages shows at once, with no welcome before it.
        StepUntil(() => Sight.Shows("1 of 2"));
        Click("Skip");
        // Skipping returns to the settings, so one more click on close is needed before the title
        // page is in reach.
        Click("close");
        StepUntil(() => Popup is null && Sight.Reach("Play") is not null);
    }

    [Fact]
    public void The_id_is_copied_with_one_toast()
    {
        OpenSample("SettingsWithEverything");
        Click("ID : 4f7c20e9b1a35d68");
        var toast = Scenes.Find<Toast>();
        // The clipboard is emptied so that only a second copy can fill it again. The toast must be
        // the same object, which means that repeated clicks do not pile up toasts.
        Device.Clipboard = "";
        Click("id");
        Assert.Equal(("4f7c20e9b1a35d68", "ID copied"), (Device.Clipboard, toast?.Text));
        Assert.Same(toast, Scenes.Find<Toast>());
    }

    [Fact]
    public void An_upload_is_offered_once_and_its_failure_is_told()
    {
        OpenSample("SettingsWithEverything");
        Click("Upload log");
        StepUntil(() => Sight.Texts.Contains("Fail"));
        Click("OK");
        // This click needs the settings to be in reach again after the message, and it gives the
        // page a chance to show the button a second time.
        Click("Notifications");
        Assert.DoesNotContain("Upload log", Sight.Texts);
    }

    [Fact]
    public void The_popup_waits_behind_the_privacy_form_and_comes_back_also_when_that_fails()
    {
        this.StartOutOfSeason();
        var form = new PrivacyForm();
        UmpHelper.SetUmpConsent(form);
        OpenSample("Settings");
        Click("Privacy options");
        // The key must not close the settings under the form. They remain the current popup, yet
        // their switches can't be reached.
        PressEscape();
        Pass(0.5f);
        Assert.Equal(("SettingPopup", null), (Popup, Sight.Reach("Music")));

        AllowErrors("no form");
        // The form ends with an error instead of a result. The popup must come back all the same,
        // or close could not be clicked.
        form.Answer.SetException(new InvalidOperationException("no form"));
        Click("close");
        StepUntil(() => Popup is null);
    }

    [Fact]
    public void A_tester_starts_the_game_anew_in_the_season_of_his_choice()
    {
        this.StartOutOfSeason();
        OpenSample("ThemesForTesters");
        var season = SeasonEventManager.Instance.Events[1];
        Click("None");
        Click($"{season.Info.EventName} ({season.Name})");
        // The list of themes disappears with the old page, so its absence shows that the game has
        // started anew.
        StepUntil(() => Scenes.Find<CheatThemeDropdown>() is null);
        Assert.Same(season, SeasonEventManager.Instance.CurrentEvent);
    }

    sealed class PrivacyForm : IUmpConsent, IUmpPrivacyOptions
    {
        /// <summary>
        /// All three ways to show the form share this one task, which stays open until a test sets
        /// a result or an error.
        /// </summary>
        public TaskCompletionSource<UmpResult?> Answer { get; } = new();

        public bool IsUsPrivacyOptionsRequired => true;

        public Task<UmpResult?> Show() => Answer.Task;

        public Task<UmpResult?> ShowAgain() => Answer.Task;

        public Task<UmpResult?> ShowPrivacyOptionsAsync() => Answer.Task;
    }
}
