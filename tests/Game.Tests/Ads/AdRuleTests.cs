/*
 * Checks when ads may be shown: zones and intervals, skips, the daily video limit, settings from
 * the server, payers and the strength of the phone. Most tests call RunAds, which gives
 * "PlayScene" an interval of 60 seconds, then change one condition and ask IsDue or Watch.
 * Promotions sent through GetRemotePromotion build on those received before, so their order
 * matters. Properties of the fake system are set before the manager starts if they decide how many
 * videos are loaded.
 */
using Cellora.Ads;
using Cellora.Services;
using Cellora.Store;

namespace Cellora.Game.Tests;

public sealed class AdRuleTests : AdTest
{
    [Fact]
    public void An_interstitial_is_due_only_in_its_zone_and_a_whole_interval_after_any_ad()
    {
        RunAds();
        Assert.True(IsDue);
        // The second argument is the condition of the zone and must match too: RunAds set up
        // "out", which goes with false.
        Assert.False(Ads.IsPossibleToShowInterstitial(Zone, true) || Ads.IsPossibleToShowInterstitial("LevelScene", false));

        bool? wasDueInCallback = null;
        Network.OnShow = ad => ad.Close();
        // Reads IsDue inside the callback, since a screen may ask there at once; the interval must
        // already be running by then.
        Ads.ShowVideo("StoreButton", _ => wasDueInCallback = IsDue);
        StepUntil(() => wasDueInCallback != null);
        Assert.False(wasDueInCallback);

        // 59.5 seconds fall short of the 60 and one more gives 60.5. The video started the
        // interval, not an interstitial.
        Time.Advance(59.5);
        Assert.False(IsDue);
        Time.Advance(1);
        Assert.True(IsDue);
    }

    [Fact]
    public void A_single_skip_is_kept_for_an_ad_that_would_have_been_due()
    {
        RunAds();
        Ads.SkipInterstitial(100);
        Ads.SkipInterstitialOnce();
        // The 100 seconds alone answer this question, so the single skip is not used up.
        Assert.False(IsDue);

        Ads.SkipInterstitial(0);
        // Asking is what spends the skip, so the same question gives false and then true. Reading
        // IsDue once more in this test would change the result.
        Assert.Equal([false, true], new[] { IsDue, IsDue });
    }

    [Fact]
    public void The_daily_limit_outlives_a_restart_and_ends_at_midnight()
    {
        var disk = Path.Combine(Device.DataFolder, "disk");
        // Preferences must go to a folder first, as only what is on the disk survives Restart.
        Preferences.UseFolder(disk);
        RunAds();
        Ads.GetRemotePromotion("""{ "rewardDailyLimit": 2 }""");
        Assert.Equal(
            [Video.Result.COMPLETE_SHOW, Video.Result.COMPLETE_SHOW, Video.Result.DAILY_LIMIT_REACHED],
            new[] { Watch(), Watch(), Watch() });

        Restart(disk);
        // StartManager is used and not RunAds, which would send a promotion again. The limit of 2
        // and the interval of 60 therefore have to come from the disk.
        StartManager();
        Assert.Equal(Video.Result.DAILY_LIMIT_REACHED, Watch());
        Assert.Equal(60, AdManager.Config!.GetZoneByCondition(Zone, false)!.Interval);
        // A reached limit does not make this false; the reason is given in the status.
        Assert.True(Ads.IsPossibleToShowVideo(out var status));
        Assert.Equal(
            (2, 2, Video.AdShowStatus.DAILY_LIMIT_REACHED),
            (status.TodayAdExposureCount, status.MaxAdExposureCount, status.AdShowStatus));

        // Watch itself passes a second, so 4 of the 5 seconds are left after it, and Pass(5) ends
        // just beyond the reset.
        Time.Advance(status.TimeToNextAdReset.TotalSeconds - 5);
        Assert.Equal(Video.Result.DAILY_LIMIT_REACHED, Watch());
        Pass(5);
        Assert.Equal(Video.Result.COMPLETE_SHOW, Watch());
    }

    [Fact]
    public void The_limit_is_explained_when_the_caller_does_not()
    {
        RunAds();
        NativeInterface.Use(new DesktopExt());
        Ads.GetRemotePromotion("""{ "rewardDailyLimit": 1 }""");
        Watch();

        // Watch hands over a third argument, a callback of its own. Without it the game explains
        // the limit in a dialog, which must be closed before the screen is free.
        Ads.ShowVideo("StoreButton", _ => { });
        StepUntil(() => Sight.Shows("You have watched 1 out of 1 ads today."));
        Click("OK");

        AssertGameIsBack();
    }

    /// <summary>
    /// Names are matched without regard to case, null keeps the old zones, and an empty list clears
    /// them, which gives 1200. A list by country replaces the zones even if it names only another
    /// country. One unreadable value drops the whole promotion: with "many" the level stays at 25
    /// and does not become 7.
    /// </summary>
    [Theory]
    [InlineData("""{ "interstitialTriggerLevel": 0, "interstitialZones": null }""", 25, 5, 60)]
    [InlineData("""{ "INTERSTITIALTRIGGERLEVEL": 7, "rewardDailyLimit": -1 }""", 7, 30, 60)]
    [InlineData("""{ "interstitialZones": [] }""", 25, 5, 1200)]
    [InlineData("""{ "interstitialZonesByCountry": { "KR": [{ "Name": "PlayScene", "When": 2 }] } }""", 25, 5, 1200)]
    [InlineData("""{ "interstitialZonesByCountry": { "us": [{ "Name": "PlayScene", "When": 2, "Interval": 9 }] } }""", 25, 5, 9)]
    [InlineData("""{ "interstitialTriggerLevel": 7, "rewardDailyLimit": "many" }""", 25, 5, 60)]
    [InlineData("nonsense", 25, 5, 60)]
    public void The_server_changes_only_what_it_names(string promotion, int level, int limit, int interval)
    {
        AllowErrors("Promotion Setting ::  Exception");
        RunAds();
        // A known base of 25 and 5, so that a value left alone can be told from one that was
        // reset.
        Ads.GetRemotePromotion("""{ "interstitialTriggerLevel": 25, "rewardDailyLimit": 5 }""");

        Ads.GetRemotePromotion(promotion);

        Assert.Equal((level, limit), (Ads.InterstitialTriggerLevel, Ads.RewardDailyLimit));
        Assert.Equal(interval, AdManager.Config!.GetZoneByCondition(Zone, false)!.Interval);
    }

    /// <summary>
    /// Unlike the zones by country, blocked countries are compared with case, so "us" does not
    /// block a player in "US".
    /// </summary>
    [Theory]
    [InlineData("US", false)]
    [InlineData("us", true)]
    public void A_blocked_country_gets_no_interstitials(string blocked, bool isDue)
    {
        RunAds();
        Ads.GetRemotePromotion($$"""{ "interstitialBlockedCountries": ["{{blocked}}"] }""");
        Assert.Equal(isDue, IsDue);
    }

    [Fact]
    public void Interstitials_wait_for_a_silent_server_but_not_for_ever()
    {
        RemoteConfigSettings.Section.Config = new() { url = "https://config.example", fetchTimeoutInMilliseconds = 8000 };
        AgreeToTerms();
        Web.KeepSilent("/getConfig");
        RunAds();

        // The ads are loaded by now, so it is the unanswered request that holds them back.
        // StepUntil then has to see the wait end without an answer.
        Assert.False(IsDue);
        StepUntil(() => IsDue);
    }

    [Fact]
    public void Screens_learn_of_a_payer_and_a_purchase_holds_interstitials_back()
    {
        RunAds();
        this.StartStore(new ScriptedStore());
        var screens = IInterstitials.Link.Other!;
        Assert.True(!screens.IsRich && screens.IsPossibleToShowInterstitial(Zone, false));

        Finish(Ledgerwick.Purchase("coin120"));

        Assert.True(screens.IsRich);
        Assert.False(IsDue);
    }

    [Fact]
    public void The_banner_follows_run_hide_and_stop()
    {
        StartManager();
        Ads.Run(AdManagerMode.Banner);
        // Hidden before the banner has had time to load, so a late arrival must not make it
        // appear.
        Ads.HideBanner();
        Pass(0.2f);
        Assert.False(Network.Banner!.IsVisible);

        Ads.ShowBanner();
        Assert.True(Network.Banner.IsVisible);
        Ads.Stop();
        Assert.True(Network.Banner.IsDestroyed);

        Ads.Run(AdManagerMode.Banner);
        Pass(0.2f);
        Assert.True(Network.Banner.IsVisible);
        // Stop destroyed what was loaded at the start, and running in banner mode brings no new
        // videos.
        Assert.All(Network.Delivered, video => Assert.True(video.IsDestroyed));
    }

    /// <summary>
    /// Less memory or an older system cuts three videos to one, and a phone without ASTC gets none.
    /// </summary>
    [Theory]
    [InlineData(4096, 33, true, 3)]
    [InlineData(1536, 33, true, 1)]
    [InlineData(4096, 29, true, 1)]
    [InlineData(4096, 33, false, 0)]
    public void A_weak_phone_gets_fewer_videos_or_none(int memory, int apiLevel, bool hasAstc, int videos)
    {
        (Fake.Memory, Fake.APILevel, Fake.HasAstc) = (memory, apiLevel, hasAstc);
        StartSetups();
        PretendGooglePhone();
        StartManager();

        Assert.Equal(videos, Network.Requests.Count);
        Assert.Equal(videos > 0, Ads.IsPossibleToShowVideo());
        // Too little free memory forbids a show even if videos are already loaded.
        Fake.FreeMemory = 99;
        Assert.False(Ads.IsPossibleToShowVideo());
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public void Only_a_phone_meets_a_returning_player_with_an_ad_and_never_a_payer(bool isPhone, bool hasPaid)
    {
        StartSetups();
        IAPHelper.IsRich = hasPaid;
        if (isPhone)
            PretendGooglePhone();
        RunAds();
        // Replaces the zone from RunAds, so only the one named "resume" can bring up the ad.
        Ads.GetRemotePromotion("""{ "interstitialZones": [{ "Name": "resume", "When": "IN", "Interval": 60 }] }""");

        Platform.InvokeOnEnterFromApplicationPause();
        // Long enough for the delay of about a second before an interstitial shows.
        Pass(1.5f);

        Assert.Equal(isPhone && !hasPaid, Network.IsAdInGameWindow);
    }
}
