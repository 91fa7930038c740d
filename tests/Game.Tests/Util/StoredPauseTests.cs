using Cellora.Flow;
using Cellora.Play;
using Cellora.Shop;

namespace Cellora.Game.Tests;

public sealed class StoredPauseTests : StoreTest
{
    static readonly DateTimeOffset saturday = new(2027, 5, 15, 12, 0, 0, TimeSpan.Zero);

    public StoredPauseTests() => this.StartStore();

    [Theory]
    [InlineData("free coins")]
    [InlineData("video in a level")]
    [InlineData("bundle")]
    [InlineData("review")]
    public void What_pauses_while_the_clock_is_ahead_is_free_once_it_is_put_right(string what)
    {
        (Action Begin, Func<bool> IsFree) pause = what switch
        {
            "free coins" => (FreeCoinsClock.Start, static () => FreeCoinsClock.Left == TimeSpan.Zero),
            "bundle" => (static () => BundleBuyPopupHandler.SetBuy(BUNDLE_TYPE.WEEKEND_A),
                BundleBuyPopupHandler.IsCanShowWeekendBundleCondition),
            "review" => (static () => _ = Director.IsValidReviewPopup() && Director.IsValidReviewPopup(), Director.IsValidReviewPopup),
            _ => (static () => VideoRewardLimit.SetVideoAdsInfo(VIDEO_REWARD_TYPE.PLAY),
                static () => VideoRewardLimit.Allows(VIDEO_REWARD_TYPE.PLAY)),
        };
        Time.Set(saturday.AddDays(364));
        pause.Begin();
        Assert.False(pause.IsFree());
        Time.Advance(-1); // clocks are put right by a little all the time
        Assert.False(pause.IsFree());

        Time.Set(saturday);
        Assert.True(pause.IsFree());
    }
}
