/*
 * Checks when a rewarded video is offered, what watching it counts and how failures are answered.
 * The limits live in the preferences, as a count and a day for each screen plus a count over all,
 * so tests write these before asking. Videos are then shown with a callback that fills answers,
 * and time is passed by hand to watch them fully or leave early. LateVideo stands in for a network
 * that fails to deliver.
 */
using Cellora.Ads;
using Cellora.Shop;
using static Cellora.Shop.VideoAdsPopupHandler;

namespace Cellora.Game.Tests;

public sealed class RewardAdTests : GameTest
{
    /// <summary>
    /// The name of the screen is the start of both keys, so "Hint" has to match the zone passed to
    /// the calls below.
    /// </summary>
    const string CountKey = "Hint_ADREWARD_COUNT";
    const string DayKey = "Hint_ADREWARD_TIME";

    readonly List<object?> answers = [];

    public RewardAdTests() => this.StartAds();

    /// <summary>
    /// The 9999th video of a day is the last: 9998 still allows one more. Any other stored day,
    /// earlier or later, sets the count back to 0, whereas "NONE" keeps the count but is offered
    /// all the same and receives today's date.
    /// </summary>
    [Theory]
    [InlineData("2027/05/10", 9998, true, 9998)]
    [InlineData("2027/05/10", 9999, false, 9999)]
    [InlineData("2027/05/09", 9999, true, 0)]
    [InlineData("2027/05/12", 9999, true, 0)] // the clock was ahead
    [InlineData("NONE", 9999, true, 9999)]
    public void AScreenHasItsLimitForEachDay(string day, int count, bool isOffered, int countAfter)
    {
        Time.Set(new(2027, 5, 10, 12, 0, 0, TimeSpan.Zero));
        Preferences.Set(DayKey, day);
        Preferences.Set(CountKey, count);
        Assert.Equal(isOffered, RewardAd.IsAdInterstitialReward("Hint"));
        Assert.Equal((countAfter, isOffered ? "2027/05/10" : day), (Preferences.GetInt(CountKey), Preferences.GetText(DayKey)));
    }

    /// <summary>
    /// After one second the video can only be left without the reward; after 5.2 it can be
    /// collected. Both ways answer the caller once and unlock the screen.
    /// </summary>
    [Theory]
    [InlineData(1, "Leave without it", 0)]
    [InlineData(5.2f, "Collect", 1)]
    public void Only_a_watched_video_is_counted_and_the_screen_stays_locked_throughout(float seconds, string button, int counted)
    {
        RewardAd.ShowVideoAds("Hint", isWatched => answers.Add(isWatched), "rvzone");
        Pass(seconds);
        Assert.True(ScreenMultiLock.IsLock);
        Click(button);
        Pass(1);
        Assert.Equal([counted == 1], answers);
        Assert.Equal((counted, counted), (Preferences.GetInt(CountKey), Preferences.GetInt("FIREBASE_REWARD_AD_COUNT")));
        Assert.False(ScreenMultiLock.IsLock);
    }

    [Fact]
    public void A_light_video_counts_nowhere()
    {
        // This variant takes a callback without a result, and raises no total even when the video
        // is watched to the end.
        RewardAd.ShowVideoAdsLite("QuestDoubleButton", () => answers.Add(true));
        Pass(5.2f);
        Click("Collect");
        Pass(1);
        Assert.Equal([true], answers);
        Assert.Equal(0, Preferences.GetInt("FIREBASE_REWARD_AD_COUNT"));
    }

    [Fact]
    public void A_video_that_does_not_come_in_time_is_explained_and_earns_nothing()
    {
        // Hooked in before the new manager is initialized, so that it gets its video from here.
        Video.CreateInstance += static (_, _, _) => new LateVideo();
        new AdManager().Initialize();
        RewardAd.ShowVideoAds("Hint", isWatched => answers.Add(isWatched), "rvzone");
        Pass(1);
        Assert.Equal([false], answers);
        Assert.Equal(("NoVideoPopup", 0), (PopupManager.CurrentPopup?.GetName(), Preferences.GetInt(CountKey)));
    }

    [Fact]
    public void Offline_no_video_is_offered_or_shown()
    {
        Device.IsOnline = false;
        Assert.False(RewardAd.IsAdInterstitialReward("Hint"));
        RewardAd.ShowVideoAds("Hint", isWatched => answers.Add(isWatched), "rvzone");
        // Offline the light variant stays silent: the single false comes from the call before it.
        RewardAd.ShowVideoAdsLite("QuestDoubleButton", () => answers.Add(true));
        Assert.Equal([false], answers);
        StepUntil(() => Sight.Shows("Reward Video is not ready"));
    }

    [Theory]
    [InlineData("Watch", true, true)]
    [InlineData("Watch", false, false)]
    [InlineData("close", true, false)]
    public void The_offer_answers_yes_only_when_a_video_can_follow(string button, bool isOnline, bool answer)
    {
        Assert.True(ShowVideoPopup(ZONE.STORE_POPUP, answers.Add));
        // Changed after the popup has opened, so the answer depends on the connection at the
        // moment of the click.
        Device.IsOnline = isOnline;
        Click(button);
        Pass(0.5f);
        Assert.Equal([answer], answers);
    }

    [Fact]
    public void The_offer_takes_no_click_that_was_meant_for_what_lies_below()
    {
        ShowVideoPopup(ZONE.STORE_POPUP, answers.Add);
        StepUntil(static () => PopupManager.CurrentPopup is not null && !PopupManager.IsChanging);
        // Clicks in the first moment after the popup has settled, when a tap may still be aimed at
        // what it covers; it has to be ignored.
        Click(Sight.PointOf("Watch"));
        Pass(0.5f);
        Assert.Empty(answers);
    }

    [Fact]
    public void At_the_days_cap_nothing_is_offered()
    {
        // A cap of 0 is reached before any video. Showing and queueing both return false, but only
        // one of them also calls back, so the return value is what tells a caller.
        Preferences.Set("FIREBASE_REWARD_CAP", 0);
        Assert.False(RewardAd.IsAdInterstitialReward("Hint"));
        Assert.False(ShowVideoPopup(ZONE.STORE_POPUP, answers.Add));
        Assert.False(QueueVideoPopup(ZONE.STORE_POPUP, answers.Add));
        Assert.Equal([false], answers);
    }

    /// <summary>The video of a network that promises one, and only fetches it when it is to be shown.</summary>
    sealed class LateVideo : Video
    {
        public override void Initialize() { }
        public override void Load(Action<bool>? onLoaded = null) { }
        public override void Destroy() { }
        public override string? GetNetworkAdapterName() => null;

        public override bool Show(string zone, Action? onShown, Action<Result>? onClosed)
        {
            // Returning true accepts the request; the failure follows a frame later through
            // onClosed, and onShown is not called.
            AdManager.CallbackNextFrame(onClosed, Result.LOAD_TIMEOUT);
            return true;
        }

        /// <summary>
        /// Claims to be loaded although Load does nothing, which is how it gets chosen and then
        /// fails.
        /// </summary>
        protected override bool IsLoadedImpl() => true;
        protected override bool IsLoadableImpl() => false;
        protected override bool IsAvailableImpl() => true;
    }
}
