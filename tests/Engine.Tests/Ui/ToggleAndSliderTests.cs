/*
 * Checks toggles and sliders on a canvas, by simulated finger and by setting properties directly.
 * Two of the tests let their listeners write to the log and compare it as a whole, so a missing,
 * extra or misplaced event fails them. xUnit makes a new instance for each test, so the log starts
 * empty every time.
 */
namespace Cellora.Engine.Tests;

public class ToggleAndSliderTests : EngineTest
{
    readonly Canvas canvas = Scenes.Add(new Canvas());
    readonly List<string> log = [];

    [Fact]
    public void One_toggle_of_a_group_is_on()
    {
        var group = new ToggleGroup();
        var (first, second) = (Add("first"), Add("second"));
        first.IsOn = true;
        first.Group = second.Group = group;
        // Switching the first toggle on has already logged "first True".
        log.Clear();

        Finger.Click(second);
        Finger.Click(second); // stays on
        second.IsOn = true;
        Assert.Equal(["first False", "second True"], log);
        Assert.Equal(second, group.Current);

        second.Interactable = false;
        second.Group = null;
        Finger.Click(second);
        Assert.True(second.IsOn);

        Toggle Add(string name)
        {
            // Toggles 50 wide stand 100 apart, at 0 and 100, so a click hits just one.
            var toggle = new Toggle(name) { Size = new(50, 50), X = canvas.Children.Count * 100 };
            toggle.Changed += on => log.Add($"{name} {on}");
            canvas.Add(toggle);
            return toggle;
        }
    }

    [Fact]
    public void A_double_click_switches_once()
    {
        var toggle = new Toggle { Size = new(50, 50) };
        canvas.Add(toggle);
        Finger.Click(toggle);
        Finger.Click(toggle);
        Assert.True(toggle.IsOn);
        Step(seconds: 0.6f);
        Finger.Click(toggle);
        Assert.False(toggle.IsOn);
    }

    [Fact]
    public void A_slider_follows_the_finger_and_tells_only_real_changes()
    {
        var handle = new Element { Size = new(20, 20) };
        var slider = new Slider { Size = new(200, 30), Min = 10, Max = 20, WholeNumbers = true, Handle = handle };
        slider.Add(handle);
        canvas.Add(slider);
        slider.Changed += value =>
        {
            log.Add($"{value}");
            // Setting the value it was just told must raise no further event, or the log would
            // hold repeats.
            slider.Value = value;
        };

        // The handle's centre runs from -100 to 100. At -41 the part is 0.295 and the value 12.95,
        // which rounds to 13 and puts the handle at -40.
        Finger.Down(slider.ToScreen(new(-41, 0)));
        Assert.Equal(-40, handle.Position.X, 3);
        Finger.Move(2, 0);
        Finger.Move(500, 0);
        Finger.Up();
        // 99 is limited to 20, which the slider already has, so nothing is logged.
        slider.Value = 99;
        slider.Part = 0.5f;
        Assert.Equal(["13", "20", "15"], log);
        Assert.Equal(0, handle.Position.X, 3);
    }

    [Fact]
    public void A_listener_that_fails_stops_no_other()
    {
        Log.ToConsole = false;
        var (toggle, heard) = (new Toggle(), false);
        // This listener is added first and so throws before the second has its turn.
        toggle.Changed += _ => throw new InvalidOperationException();
        toggle.Changed += on => heard = on;
        toggle.IsOn = true;
        Assert.True(heard);
    }
}
