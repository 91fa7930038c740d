/*
 * Drives the consent windows as a player would, with clicks and keys, across regions, languages
 * and screen shapes. The system culture chooses window and language, the switches fill the stored
 * answers, and the start button ends the step once the required switches are on. Two further
 * windows are covered, the later choice about ads and the explanation before the tracking
 * question.
 */
using System.Numerics;
using Cellora.Ads;
using Cellora.Consent;

namespace Cellora.Game.Tests;

public class ConsentWindowTests : ConsentTest
{
    /// <summary>
    /// Answers are the terms, then the ads. An ads switch left off is stored as "no", while "-"
    /// means that nothing was stored, as in de-DE with an ad form. Korea also requires the privacy
    /// switch.
    /// </summary>
    [Theory]
    [InlineData("de-DE", false, "Losspielen", "terms", "yes no")]
    [InlineData("de-DE", false, "Losspielen", "ads terms", "yes yes")]
    [InlineData("de-DE", true, "Losspielen", "terms", "yes -")]
    [InlineData("ko-KR", true, "시작하기", "ads terms privacy", "yes yes")]
    [InlineData("en-US", false, "Start playing", "terms", "yes -")]
    [InlineData("zh-CN", false, "开始游戏", "terms", "yes -")]
    [InlineData("it-IT", false, "Start playing", "terms", "yes no")]
    [InlineData("", false, "Start playing", "terms", "yes no")]
    public void Each_region_has_its_window_which_starts_only_after_the_last_required_switch(
        string culture, bool hasAdForm, string start, string switches, string answers)
    {
        StartConsent(culture);
        // The game's own language differs from the system's; the window must follow the system and
        // leave this setting alone.
        Preferences.Set(BaseLocalizationManager.currentLanguageKey, (int)Language.Thai);
        if (hasAdForm)
            UmpHelper.SetUmpConsent(new Form(UmpStatusType.NotRequired));
        var all = JxConsentHelper.BeginAllAsync(skipATT: true);

        foreach (var name in switches.Split(' '))
        {
            // Start is tried before each switch and must do nothing, so the last name in a row has
            // to be a required switch.
            Click(start);
            Assert.Equal(("- -", true), (Answers, ScreenLock.IsLock));
            Click(name);
        }
        Click(start);
        Finish(all);

        Assert.Equal((answers, false, 0), (Answers, ScreenLock.IsLock, Sight.Texts.Count));
        Assert.Equal((int)Language.Thai, Preferences.GetInt(BaseLocalizationManager.currentLanguageKey));
        // With the answers stored, the step has nothing left to ask and ends at once.
        Assert.True(JxConsentHelper.BeginAsync().IsCompleted);
    }

    [Fact]
    public void In_every_language_and_shape_the_windows_fit_name_the_company_and_each_link_opens_a_document()
    {
        StartConsent();
        foreach (var (index, culture) in "en fr de es pt ru ja ko zh".Split(' ').Index())
        {
            LiveIn(culture);
            // Languages alternate between narrow and wide, so each is tried in one shape only.
            Screen.Resize(index % 2 == 0 ? 640 : 1700, 960);
            foreach (var type in new[] { WindowType.ConsentEU, WindowType.ConsentKR })
            {
                // The second window is shown without closing the first. Three links in view mean
                // that it has replaced it.
                JxConsentBehaviour.Instance!.ShowWindow(type);
                Assert.True(Sight.Shows("Cellora") && !Sight.Shows("{0}") && Sight.Reach("start") is not null, culture);
                Assert.Equal(3, Links().Count);
                if (index == 0)
                    Assert.All(Links(), OpensDocument);
            }
        }
    }

    [Fact]
    public void The_choice_about_ads_begins_as_it_was_and_is_stored_with_each_turn()
    {
        StartConsent();
        // Starting from agreed, two turns store false and then true; a switch that began off would
        // store them the other way round.
        Platform.IsTargetingAdsAgreed = true;
        var stored = new List<bool>();
        Platform.OnChangeConsentAgree += (_, isAgreed) => stored.Add(isAgreed);
        var choice = JxConsentHelper.ShowOptOutAdsSettingAsync();

        Click("ads");
        Click("ads");
        Assert.False(choice.IsCompleted);
        Click("Save");
        Finish(choice);

        Assert.Equal([false, true], stored);
        Assert.False(ScreenLock.IsLock);
    }

    [Fact]
    public void The_explanation_of_tracking_shows_once_in_the_system_s_language_and_goes_on_with_the_latest_caller()
    {
        StartConsent("pt-BR");
        var callers = new List<int>();
        ATTPromptManager.Show(() => callers.Add(1));
        // The second call must not open another window, but its callback replaces the first.
        ATTPromptManager.Show(() => callers.Add(2));
        Assert.Single(Sight.Texts, "Anúncios do seu interesse?");

        for (var i = 0; i < 12; i++)
            PressKey(Key.A);
        Click("Weiter");

        Assert.Equal([2], callers);
        Assert.Equal((true, null), (ATTPromptManager.DidShownATTPrompt, ATTPromptManager.Instance));
    }

    void OpensDocument(Vector2 link)
    {
        Click(link);
        Assert.NotNull(Scenes.Find<LegalPage>());
        // Closes the document again, because the points of the remaining links were taken
        // beforehand and lie on the window beneath.
        PressEscape();
    }
}
