/*
 * Checks that the second click of a double click does not hit what the first has just opened. The
 * opener shows a larger menu over itself and starts editing the field; a second press then either
 * reaches the menu or is swallowed, depending on time and distance.
 */
using System.Numerics;

namespace Cellora.Engine.Tests;

/// <summary>Many people click everything twice.</summary>
public class SlipGuardTests : EngineTest
{
    readonly Button menu = new() { Size = new(400, 400), Active = false };
    readonly Button opener = new() { Size = new(200, 200) };
    readonly TextField field = new(new Font(20));
    int opened;
    int chosen;

    public SlipGuardTests()
    {
        opener.Clicked = Open;
        menu.Clicked = () => chosen++;
        Scenes.Add(new Canvas { field, opener, menu });

        void Open()
        {
            (opened, menu.Active) = (opened + 1, true);
            field.Edit();
        }
    }

    /// <param name="frameSeconds">A press during a slow frame was aimed at what the last one had shown.</param>
    [Theory]
    [InlineData(0.1f, 0, 0)]
    [InlineData(0.45f, 5, 0)]
    [InlineData(0.55f, 0, 1)]
    [InlineData(0.1f, 30, 1)]
    [InlineData(0.1f, 0, 0, 2)]
    public void What_a_click_has_opened_takes_no_second_half_of_it(float seconds, float away, int clicks, float frameSeconds = Frame)
    {
        Finger.Click(opener);
        Step((int)(seconds / Frame));
        Input.Press(Finger.MiddleOf(opener) + new Vector2(away, 0));
        Step(seconds: frameSeconds);
        Finger.Up();
        // A swallowed press must leave the field in editing as well; one that counts reaches the
        // menu and ends the editing.
        Assert.Equal((clicks, clicks == 0), (chosen, field.IsEditing));
    }

    [Fact]
    public void The_clicked_control_takes_every_click_and_a_drag_may_begin_at_once()
    {
        menu.Destroy();
        for (var click = 0; click < 5; click++)
            Finger.Click(opener);
        Assert.Equal(5, opened);

        var slider = new Slider { Size = new(400, 400) };
        opener.Parent!.Add(slider);
        Finger.Down(slider);
        Assert.Equal(0, slider.Value);
        Finger.Move(100, 0);
        // The press alone leaves the value at 0. The drag then takes the pointer's place: (200 +
        // 100) / 400 = 0.75.
        Assert.Equal(0.75f, slider.Value, 0.01f);
    }
}
