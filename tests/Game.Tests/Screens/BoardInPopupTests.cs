/*
 * Moves the board onto the stage of a popup and plays a piece there, then shows a second popup and
 * checks that no piece can be taken any more.
 */
namespace Cellora.Game.Tests;

public class BoardInPopupTests : BoardTest
{
    [Fact]
    public void A_board_on_the_stage_of_a_popup_is_played_until_another_popup_lies_above_it()
    {
        var lesson = new Lesson();
        ScreenTemplates.Add("Lesson", () => lesson);
        ScreenTemplates.Add<InstantMessagePopupHandler>();
        PopupManager.Show("Lesson");
        // ToArray copies the list first, because AttachTo moves parts out of the Children being
        // walked. The camera stays behind, as the stage has its own.
        foreach (var part in Scenes.Current.Children.Where(part => part is not Camera).ToArray())
            part.AttachTo(lesson.Stage);
        (Board.viewCamera, lesson.Stage.Camera.Size) = (lesson.Stage.Camera, 12);
        Load(Draw(["aab", "aab"]), tutorial: true);
        Pass(1);

        Drag(0, new(0, 0));
        Assert.True(Board.boxRootWidgets[0].isSet);

        PopupManager.Show("InstantMessagePopup");
        Pass(1);
        Take(1);
        Assert.Null(Held);
    }

    sealed class Lesson : PopupHandler
    {
        public PopupStage Stage { get; } = new();

        protected override SceneObject Layout() => new() { new Canvas { new PopupFrame() }, Stage };
    }
}
