/*
 * Checks that a fade starts from the current opacity of the cover.
 */
namespace Cellora.Game.Tests;

public sealed class SceneFaderTests : GameTest
{
    [Fact]
    public void The_screen_fades_from_where_it_is()
    {
        var cover = GUISceneFader.Instance.Owner.FindBelow<Cover>()!;
        Assert.Equal(0.3f, cover.Alpha);
        GUISceneFader.Instance.FadeOut(0.2f, 1);
        Step(0.1f);
        // Halfway from 0.3 to 1 is 0.65.
        Assert.InRange(cover.Alpha, 0.6f, 0.7f);
        GUISceneFader.Instance.FadeIn(0.2f);
        Step(0.1f);
        Step(0.1f);
        Assert.Equal(0, cover.Alpha);
    }
}
