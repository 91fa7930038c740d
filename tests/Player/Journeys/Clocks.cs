using Cellora.Flow;
using Cellora.Shop;

namespace Cellora.Playing;

/// <summary>
/// Leaves the game running beyond the end of a weekend and of a season, and sets the clock back after a video for coins.
/// </summary>
sealed class Clocks : Journey
{
    const double Minute = 1 / 1440.0;

    protected override void Prepare()
    {
        SkipWelcome();
        MoveTo(static now => now is { Month: 5, Day: > 20, DayOfWeek: DayOfWeek.Sunday });
    }

    protected override async Task Play()
    {
        await ReachTitle();
        await Click("Play");
        await Click("Weekend Only");
        await WaitFor("Ends in");
        await Photograph("bundle");
        MoveDays((Clock.Now.Date.AddDays(1) - Clock.Now).TotalDays + Minute);
        await WaitFor("has ended");
        await Snap("monday");
        await WaitUntil(static () => PopupManager.CurrentPopup is null && !PopupManager.IsChanging);
        Check(!Sight.Shows("Weekend"));
        await Photograph("packages-on-monday");

        MoveDays(60);
        await WaitUntil(static () => RewardAd.IsVideoReady);
        await Click("coinBar");
        await Click("Free coins");
        await Click("Collect");
        await Click("OK");
        await WaitUntilGone("Your gift");
        await WaitFor("09:");
        await Photograph("cooling-down");
        await PressEscape();
        MoveDays(-60);
        await Click("coinBar");
        await WaitFor("Free coins");
        await Photograph("clock-put-right");
        RestartInto(OutlastTheSeason, SeasonIsAway());
    }

    async Task OutlastTheSeason()
    {
        await ReachTitle();
        await Click("coinBar");
        await WaitUntil(static () => Scenes.Find<StoreSeasonIAPHandler>() is not null);
        await Photograph("last-day-of-the-season");
        MoveDays((Clock.Now.Date.AddDays(1) - Clock.Now).TotalDays + Minute);
        await Click("buy");
        await WaitFor("has ended");
        await Snap("season-is-over");
        await Photograph("shop-after-the-season");
    }

    static double SeasonIsAway() => (new DateTime(Clock.Now.Year, 11, 2, 20, 0, 0) - Clock.Now).TotalDays;

    void MoveTo(Func<DateTime, bool> isDay)
    {
        while (!isDay(Clock.Now))
            MoveDays(1);
    }
}
