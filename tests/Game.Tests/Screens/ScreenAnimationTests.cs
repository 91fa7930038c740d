/*
 * Plays the animations of panels, pictures and buttons on simulated time and compares offset,
 * scale and opacity at chosen moments. The constructor puts a panel of 200 on a canvas, and xUnit
 * builds the class anew for each test, so no animation carries over. Time moves only through Step
 * and Pass, so each expectation rests on the sum of the passes before it.
 */
using System.Numerics;

namespace Cellora.Game.Tests;

public class ScreenAnimationTests : GameTest
{
    readonly Element panel = new() { Size = new(200) };
    readonly Canvas canvas;

    public ScreenAnimationTests() => canvas = Scenes.Add(new Canvas { panel });

    /// <summary>
    /// A row holds the offset and scale that are found right after AnimationIn, before time passes,
    /// and the seconds until the panel is in place.
    /// </summary>
    [Theory]
    [InlineData("rise", 0, -60, 0.94f, 0.28f)]
    [InlineData("default", 0, 0, 0, 0.25f)]
    [InlineData("scale", 0, 0, 0, 0.25f)]
    [InlineData("slide", -640, 0, 1, 0.5f)]
    [InlineData("spring", 0, -400, 1, 0.7f)]
    public void A_panel_comes_from_its_start_to_its_place_each_time(string kind, float x, float y, float scale, float seconds)
    {
        PanelAnimation animation = kind switch
        {
            "rise" => new RiseAnimation(panel),
            "default" => new DefaultAnimation(panel),
            "scale" => new ScaleAnimation(panel) { OutFadeRoot = true, OutDuration = 0.1f },
            "slide" => new SlideAnimation(panel) { InDirection = DIRECTION.LEFT },
            _ => new CanvasPopupAnimation(panel),
        };
        canvas.Add(animation);

        // The second round starts from whatever AnimationOut has left on the panel.
        for (var i = 0; i < 2; i++)
        {
            Step();
            var coming = animation.AnimationIn();
            Assert.Equal((new Vector2(x, y), scale), (panel.Offset, panel.Scale));
            // These passes bracket the end: a rise of 0.28 s is still running at 0.26 s and is
            // over at 0.30 s.
            Pass(seconds - 0.02f);
            Assert.False(coming.IsCompleted);
            Pass(0.04f);
            Assert.True(coming.IsCompleted);
            // The product is 1 only if no fade is left on the panel or on the canvas.
            Assert.Equal((Vector2.Zero, 1, 1), (panel.Offset, panel.Scale, panel.Opacity * canvas.Opacity));
            Finish(animation.AnimationOut());
        }
    }

    [Fact]
    public void A_pulse_keeps_the_colour_and_stops_only_for_its_own_picture()
    {
        var other = Scenes.Add(new Element());
        panel.Color = Palette.Amber;
        CommonAnimation.StartFadeInOutAnimation(panel);
        CommonAnimation.StartFadeInOutAnimation(other);

        // The panel is stopped after one second and stays at alpha 0.3, while the other runs on
        // and is back at 1 after two.
        Pass(1);
        CommonAnimation.StopFadeInOutAnimation(panel);
        Pass(1);

        Assert.Equal(0.3f, panel.Alpha, 0.02f);
        Assert.Equal(1, other.Alpha, 0.02f);
        Assert.Equal(Palette.Amber, panel.Color with { A = 1 });
    }

    [Fact]
    public void Buttons_pop_in_row_by_row_from_the_top()
    {
        Button[] buttons = [new("low") { Y = -50 }, new("left") { Y = 50 }, new("right") { Y = 50 }, new("ignored")];
        Array.ForEach(buttons, panel.Add);

        panel.Add(new ChainPopBuilder { PopIntervalSec = 0.3f, IgnoreList = [buttons[3]] });
        // Rows start 0.3 s apart, the greatest Y first: at 0.15 s both buttons at 50 are growing,
        // the one at -50 is still at zero, and the ignored one keeps its scale of 1.
        Pass(0.15f);
        Assert.Equal([false, true, true, true], buttons.Select(button => button.Scale > 0));
        Assert.Equal((buttons[1].Scale, 1), (buttons[2].Scale, buttons[3].Scale));

        Pass(0.6f);
        Assert.All(buttons, button => Assert.Equal(1, button.Scale));
    }

    [Fact]
    public void A_pudding_that_plays_once_widens_flattens_and_returns()
    {
        panel.Add(new PuddingAnimation { PlayOnce = true });

        Pass(0.69f);
        Assert.Equal(1.02f, panel.ScaleXY.X, 0.001f);
        Assert.Equal(0.97f, panel.ScaleXY.Y, 0.001f);

        Pass(0.8f);
        Assert.Equal(Vector2.One, panel.ScaleXY);
    }

    [Fact]
    public void A_button_is_small_while_it_is_held_and_still_gets_its_click()
    {
        var clicks = 0;
        var button = new Button { Size = new(100), Clicked = () => clicks++, With = { new ButtonTween() } };
        panel.Add(button);

        Input.Press(Screen.Size / 2);
        Pass(1.5f);
        Assert.Equal(0.9f, button.Scale);

        Input.Release(Screen.Size / 2);
        Pass(1.5f);
        Assert.Equal((1, 1), (button.Scale, clicks));
    }
}
