/*
 * Shows two things that cover the screen: a closing transition and a message that blocks the page.
 */
namespace Cellora.Gallery;

static class ScreenSamples
{
    /// <summary>Caught in the middle, while the hole still shows the popup.</summary>
    [Sample]
    static void HexagonCover(SteppedGame game)
    {
        PopupManager.Show("InstantMessagePopup", "The hexagon closes over this.");
        game.Pass(0.5f);
        new TransitionCover("cover", DrawOrder.PageTransition, Hole.Hexagon).Close(1).Forget();
        game.Pass(0.55f);
        // Stops the clock 0.55 into Close(1), so the hole stays half closed however long the
        // sample is shown.
        Clock.Scale = 0;
    }

    [Sample]
    static SceneObject BlockingMessage()
    {
        // Message and canvas share this camera.
        var cam = new Camera();
        new MessageBlock { Text = "Reading the levels..." }.Show(cam);
        return new() { cam, new Canvas { Camera = cam, With = { new Backdrop() } } };
    }
}
