/*
 * Opens the sample message popup and closes it by its button or the back key, then checks that the
 * popup manager is free or has gone on to the message queued behind it.
 */
namespace Cellora.Game.Tests;

public class InstantMessagePopupTests : GameTest
{
    [Fact]
    public void It_shows_its_text_until_the_player_agrees()
    {
        OpenSample("InstantMessage");
        Assert.True(Sight.Shows("Your progress is safe"));

        Click("OK");

        StepUntil(() => !Sight.Shows("Your progress is safe"));
        Assert.Null(PopupManager.CurrentPopup);
    }

    [Fact]
    public void The_back_key_makes_room_for_the_next_message()
    {
        OpenSample("InstantMessage");
        PopupManager.Queue("InstantMessagePopup", "A gift has come.");

        PressEscape();

        StepUntil(() => Sight.Shows("A gift has come."));
        Assert.False(Sight.Shows("Your progress is safe"));
    }
}
