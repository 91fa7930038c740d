/*
 * Plays the practice ads as a player would: each test starts the ads, lets game time pass, clicks
 * or presses, and then looks at what is on the screen. Every way out of a full-screen ad must also
 * bring back the sound and release the screen lock, so the tests check these along with the
 * result. The last test also covers the strip, which outlives the interstitial and goes only when
 * the ads stop.
 */
using Cellora.Ads;
using Cellora.Consent;

namespace Cellora.Game.Tests;

public sealed class PracticeAdTests : GameTest
{
    [Theory]
    [InlineData(5.1f, "Collect", Video.Result.COMPLETE_SHOW)]
    [InlineData(5.1f, "close", Video.Result.COMPLETE_SHOW)]
    [InlineData(3, "Leave without it", Video.Result.USER_CANCELED)]
    internal void A_video_is_rewarded_for_the_time_it_was_in_sight(float seconds, string button, Video.Result expected)
    {
        var results = new List<Video.Result>();
        this.StartAds().ShowVideo("StoreButton", results.Add);

        App.SetPaused(true);
        // These 40 seconds in the background must not count: the last row has only 3 seconds in
        // sight and still ends as USER_CANCELED.
        Pass(40);
        App.SetPaused(false);
        Pass(seconds);
        // Enough time alone gives no result; it comes only when the player leaves the ad.
        Assert.Empty(results);
        Click(button);
        Pass(1);

        Assert.Equal([expected], results);
        Assert.False(Sounds.Paused || ScreenMultiLock.IsLock || Sight.Shows("Practice ad"));
        Assert.Equal(0, Platform.IAARevenue);
        Assert.Empty(Warnings); // a player who takes his time is no slow call
    }

    [Fact]
    public void The_platforms_start_brings_a_video_and_asks_for_no_consent()
    {
        StartPlatform();
        Finish(Controllers.CheckAgeAsync());
        Assert.Equal(UmpStatusType.NotRequired, Finish(UmpHelper.ShowConsent()).Status);
        StepUntil(() => AdManager.Instance?.IsPossibleToShowVideo() == true);
    }

    [Fact]
    public void The_back_key_closes_an_interstitial_at_once_and_the_strip_goes_with_a_stop()
    {
        OpenSample("PracticeInterstitial");
        Assert.True(Sight.Shows("A short break"));

        PressEscape();
        Pass(0.2f);
        Assert.False(Sounds.Paused || ScreenMultiLock.IsLock || Sight.Shows("A short break"));
        Assert.True(Sight.Shows("Practice ad"));

        AdManager.Instance!.Stop();
        Step();
        Assert.False(Sight.Shows("Practice ad"));
    }
}
