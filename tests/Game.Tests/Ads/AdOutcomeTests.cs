/*
 * Plays scripted endings of videos and interstitials and checks what the caller and the game are
 * left with. Script arranges what happens before an ad opens, and Play then sends the ad's events
 * one frame at a time. The two share one script string: words such as "throw" or "stale" mean
 * something to Script and only cost a frame in Play. The remaining tests cover refusals, retries,
 * quitting and the reporting of revenue.
 */
using Cellora.Ads;
using Cellora.Analytics;

namespace Cellora.Game.Tests;

/// <summary>However an ad ends: one answer, the sound back on, no lock, and the next ad ready.</summary>
public sealed class AdOutcomeTests : AdTest
{
    /// <summary>
    /// The rows mark out the time limits. A reward one frame after the close still counts, but one
    /// a second later does not. Without a reward, 28 seconds of watching is a cancel and 30 is a
    /// complete view. After the ad has vanished while the game was away, closing 1 second after the
    /// return cancels and 3 seconds completes.
    /// </summary>
    [Theory]
    [InlineData("open reward close", Video.Result.COMPLETE_SHOW)]
    [InlineData("open close reward", Video.Result.COMPLETE_SHOW)]
    [InlineData("open pay close", Video.Result.COMPLETE_SHOW)]
    [InlineData("open reward close close", Video.Result.COMPLETE_SHOW)]
    [InlineData("open close", Video.Result.USER_CANCELED)]
    [InlineData("open close 1 reward", Video.Result.USER_CANCELED)]
    [InlineData("open 28 close", Video.Result.USER_CANCELED)]
    [InlineData("open 30 close", Video.Result.COMPLETE_SHOW)]
    [InlineData("open away back 12 close", Video.Result.USER_CANCELED)]
    [InlineData("open away vanish back 1 close", Video.Result.USER_CANCELED)]
    [InlineData("open away vanish back 3 close", Video.Result.COMPLETE_SHOW)]
    [InlineData("open vanish 11", Video.Result.COMPLETE_SHOW)]
    [InlineData("11", Video.Result.SHOW_FAILED)]
    [InlineData("fail", Video.Result.SHOW_FAILED)]
    [InlineData("throw", Video.Result.SHOW_FAILED)]
    internal void A_video_ends_once(string script, Video.Result expected)
    {
        RunAds();
        // Must come before ShowVideo, because it replaces the handler that runs when the ad is
        // shown.
        Script(script);
        var results = new List<Video.Result>();

        Ads.ShowVideo("StoreButton", results.Add);
        // The answer never comes from inside ShowVideo, even if the library throws, while sound
        // and screen are already held.
        Assert.Empty(results);
        Assert.True(Sounds.Paused && ScreenMultiLock.IsLock);
        Play(script);

        Assert.Equal([expected], results);
        AssertGameIsBack();
        Assert.Equal(expected == Video.Result.COMPLETE_SHOW ? 1 : 0, Ads.VideoInst!.VideoLimitManager.TodayVideoExposureCount);
        // RunAds leaves four live ads, so four again means that the used one was destroyed and
        // replaced.
        Assert.Equal(4, Network.Delivered.Count(ad => !ad.IsDestroyed));
        // Watch installs its own OnShow, which also removes a throwing one, and proves that the
        // next video can be shown.
        Assert.Equal(Video.Result.COMPLETE_SHOW, Watch());
    }

    [Theory]
    [InlineData("open close", Interstitial.Result.CLOSED)]
    [InlineData("open click close", Interstitial.Result.CLICKED)]
    [InlineData("open close close fail", Interstitial.Result.CLOSED)]
    [InlineData("open away vanish back 3 close", Interstitial.Result.CLOSED)]
    [InlineData("open vanish 11", Interstitial.Result.CLOSED)]
    [InlineData("11", Interstitial.Result.SHOW_FAILED)]
    [InlineData("fail", Interstitial.Result.SHOW_FAILED)]
    [InlineData("throw", Interstitial.Result.SHOW_FAILED)]
    [InlineData("stale", Interstitial.Result.NOT_LOADED)]
    [InlineData("prohibit", Interstitial.Result.SHOW_FAILED)]
    internal void An_interstitial_ends_once_even_while_the_game_stands_still(string script, Interstitial.Result expected)
    {
        RunAds();
        // With the game clock at zero, the delay and the timeouts have to run on other time, or no
        // answer would come.
        Clock.Scale = 0;
        var results = new List<Interstitial.Result>();

        Ads.ShowInterstitial(Zone, false, results.Add);
        Assert.True(ScreenMultiLock.IsLock);
        // Here the script is set after the call: an interstitial waits about a second before it
        // shows, and "stale" and "prohibit" have to strike within that wait.
        Script(script);
        Pass(1.1f);
        Play(script);

        Assert.Equal([expected], results);
        AssertGameIsBack();
        Assert.False(IsDue);
        // RunAds gave the zone an interval of 60 seconds. Once it is over an interstitial is due
        // again, unless ads were prohibited.
        Time.Advance(60);
        Assert.Equal(script != "prohibit", IsDue);
    }

    [Fact]
    public void A_video_that_goes_on_to_open_after_its_failure_is_not_reported_as_shown()
    {
        RunAds();
        var shown = 0;
        Ads.OnShown += _ => shown++;
        Network.OnShow = ad =>
        {
            // The failure is reported first, and without an error object, so the Open that follows
            // comes too late to count as shown.
            ad.Listener!.OnAdFullScreenContentFailed(null);
            ad.Open();
        };

        Ads.ShowVideo("StoreButton", _ => { });
        Pass(1);

        Assert.Equal(0, shown);
        AssertGameIsBack();
    }

    [Fact]
    public void The_game_is_silent_behind_an_interstitial()
    {
        RunAds();
        Ads.ShowInterstitial(Zone, false, null);
        Pass(1.2f);
        Assert.True(Sounds.Paused);
    }

    [Fact]
    public void Quitting_frees_the_banner_the_interstitial_and_the_next_video()
    {
        RunAds();
        App.QuitRequested.Raise(0);
        Assert.True(Network.Banner!.IsDestroyed);
        // Two of the four delivered ads are freed: the interstitial and the video that is next in
        // line.
        Assert.Equal(2, Network.Delivered.Count(ad => ad.IsDestroyed));
    }

    [Fact]
    public void Without_fill_a_show_is_refused_and_loading_is_tried_again_later()
    {
        Network.Fills = false;
        RunAds();
        Assert.False(IsDue);
        Assert.Equal(Video.Result.NOT_POSSIBLE_TO_SHOW, Watch());
        AssertGameIsBack();

        Network.Fills = true;
        // RunAds and Watch have already passed about two seconds, so this reaches about 29 and the
        // four first requests are still the only ones. The next 3 seconds cross the retry at about
        // 30.
        Pass(27);
        Assert.Equal(4, Network.Requests.Count);
        Pass(3);
        Assert.True(IsDue && Ads.IsPossibleToShowVideo());
    }

    [Fact]
    public void While_an_ad_is_open_others_are_refused_and_no_other_unlock_frees_the_screen()
    {
        RunAds();
        var answers = new List<object>();

        // This lock is released right after the video has taken its own, which must go on holding
        // the screen.
        using (new ScreenLock())
            Ads.ShowVideo("first", result => answers.Add(result));
        Ads.ShowVideo("second", result => answers.Add(result));
        Ads.ShowInterstitial(Zone, false, result => answers.Add(result));
        Pass(2);
        Assert.True(ScreenMultiLock.IsLock);
        Play("close");

        // Refusals are answered at once, so both come before the result of the video that was
        // asked for first.
        Assert.Equal(
            [Video.Result.NOT_POSSIBLE_TO_SHOW, Interstitial.Result.NOT_POSSIBLE_TO_SHOW, Video.Result.USER_CANCELED], answers);
        AssertGameIsBack();
    }

    [Fact]
    public void A_paid_video_is_reported_and_added_up()
    {
        Platform.IsTOSAgreed = true;
        RunAds();
        // Listening starts after loading, so only events of the show itself are recorded.
        var events = RecordedEvents.Listen();

        Ads.ShowVideo("StoreButton", _ => { });
        // The "pay" step reports 1,500,000 millionths of a dollar, which is the 1.5 in the
        // expected line and totals.
        Play("pay reward 1 close");

        Assert.Equal(["chance", "delay", "success"], events.Of("impression").Select(values => values[0]));
        Assert.Contains("ILRD_ADMOB: ilrd|adapter|Precise|admob|VIDEO|r1|0|1.5|USD", events.Lines);
        Assert.Equal("REWARDED_BEFORE_CLOSED", Assert.Single(events.Of("ad_callback_timing"))[0]);
        Assert.Equal((1.5f, 1.5f, 1), (Platform.LTV, Platform.IAARewardRevenue, Platform.IAARewardImp));
        Assert.Equal("source", Preferences.GetText("promotion.lastViewed.adSourceName"));
    }

    [Theory]
    [InlineData(AdValue.PrecisionType.PublisherProvided, 0.8)]
    [InlineData(AdValue.PrecisionType.Precise, 1.5)]
    internal void Only_a_guessed_revenue_is_capped(AdValue.PrecisionType precision, double reported)
    {
        StartSetups();
        PretendGooglePhone();
        var attribution = new ScriptedAttribution();
        (IAttribution.Current, PlatformContext.ConfigurationTable.ecpm_address) = (attribution, "https://cap.test");
        // The cap is an amount per thousand views: 800 / 1000 = 0.8 for one view. A publisher's
        // estimate of 1.5 is reported as 0.8, a precise 1.5 stays, and the game's own total gets
        // 1.5 both times.
        Web.Answer("cap.test", "800");

        AdMobPaidEventReporter.Report("test", AdManager.AdType.VIDEO, new(1_500_000, "USD", precision), new("r1", "adapter"));
        // The cap comes from a web request, so the report arrives some frames later.
        StepUntil(() => attribution.Revenues.Count > 0);

        Assert.Equal((reported, 1.5f), (attribution.Revenues[0].Revenue.Revenue, Platform.IAARevenue));
    }

    [Fact]
    public void Of_two_videos_that_load_at_once_one_is_kept()
    {
        RunAds();
        var video = Ads.VideoInst!;

        video.Load();
        video.Load();
        Pass(0.2f);

        // Four ads from RunAds and two more make six delivered. Two are destroyed again, so the
        // number of live ads does not grow.
        Assert.Equal((6, 4), (Network.Delivered.Count, Network.Delivered.Count(ad => !ad.IsDestroyed)));
    }

    /// <summary>What goes wrong before the ad can open.</summary>
    void Script(string script)
    {
        // By default the ad does nothing when shown, which leaves opening it to Play or, if no
        // event comes, to the timeout.
        Network.OnShow = _ => { };
        if (script == "throw")
        {
            ExpectError("broken library");
            Network.OnShow = _ => throw new InvalidOperationException("broken library");
        }
        else if (script == "stale")
            Network.Delivered[^1].CanShow = false;
        else if (script == "prohibit")
            AdManager.ProhibitAds("the test says so");
    }
}
