/*
 * Plays one season offer through the whole game, from the news popup at startup to the purchase,
 * for a date in each of two seasons. The clock is set before the start, the terms, version and
 * tutorial flag right after it. In the end all products count as bought and the badge button is
 * inactive.
 */
using Cellora.Flow;
using Cellora.Quests;

namespace Cellora.Game.Tests;

/// <summary>A season as a player meets it on the title page.</summary>
public sealed class SeasonsInGameTests : GameTest
{
    [Theory]
    [InlineData(4, 1)]
    [InlineData(12, 22)]
    public void The_news_lead_to_the_offer_and_its_button_goes_once_it_is_bought(int month, int day)
    {
        Time.Set(new(2027, month, day, 12, 0, 0, TimeSpan.Zero));
        StartWholeGame();
        Platform.IsTOSAgreed = true;
        DataContainer.Data.options.record.currentVersion = Device.Version;
        DataContainer.Data.tutorialdata.record.isFirst = false;
        StepUntil(static () => PopupManager.CurrentPopup is NewsPopupHandler);
        Click("OK");
        StepUntil(() => Sight.Shows("Once this season"));
        Click("close");
        Pass(1);

        var button = Scenes.Find<SeasonBadgeButton>()!.Owner;
        // The badge is found by its type, so it is clicked at its place on the screen and not by a
        // label.
        Click(((Element)button).ToScreen(default));
        Click("Free (practice)");
        Click("Take it");
        StepUntil(static () => PopupManager.CurrentPopup is null);
        Pass(1);

        Assert.True(SeasonEventManager.Instance.IsPurchasedAllProducts());
        Assert.False(button.Active);
    }
}
