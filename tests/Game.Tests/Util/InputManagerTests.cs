using System.Numerics;

namespace Cellora.Game.Tests;

public sealed class InputManagerTests : GameTest
{
    readonly List<string> heard = [];

    public InputManagerTests()
    {
        new UtilSetup().BeforeFirstScene();
        InputManager.onMouseDown += at => heard.Add($"down {at.X}");
        InputManager.onMousePress += at => heard.Add($"press {at.X}");
        InputManager.onMouseDrag += at => heard.Add($"drag {at.X}");
        InputManager.onMouseUp += at => heard.Add($"up {at.X}");
        InputManager.onEscape += () => heard.Add("escape");
    }

    [Fact]
    public void A_press_is_told_frame_by_frame()
    {
        Input.Press(new(10, 0));
        Expect("down 10", "press 10", "drag 10");
        Expect("press 10");
        Input.Move(new(12, 0));
        Expect("press 10", "drag 12");
        Input.Release(new(13, 0));
        Expect("up 13");
        Input.Move(Vector2.Zero);
        Expect();
    }

    [Fact]
    public void Clicks_within_a_frame_are_not_lost()
    {
        Input.Press(new(10, 0));
        Input.Release(new(10, 0));
        Expect("down 10", "up 10");
        Input.Press(new(10, 0));
        Step();
        Input.Release(new(10, 0));
        Input.Press(new(10, 0));
        Expect("up 10", "down 10", "press 10");
    }

    [Fact]
    public void In_a_slow_frame_each_event_keeps_its_place()
    {
        Input.Press(new(10, 0));
        Input.Move(new(50, 0));
        Expect("down 10", "press 10", "drag 50");
        Input.Release(new(60, 0));
        Input.Press(new(70, 0));
        Input.Release(new(80, 0));
        Input.Move(new(90, 0));
        Expect("up 60", "down 70", "up 80");
    }

    [Fact]
    public void What_is_let_go_while_game_time_stands_still_is_told_afterwards()
    {
        Input.Press(new(10, 0));
        Step();
        Clock.Scale = 0;
        Input.Release(new(20, 0));
        Expect();
        Clock.Scale = 1;
        Expect("up 20");
    }

    [Fact]
    public void Nothing_is_told_while_game_time_stands_still()
    {
        Clock.Scale = 0;
        Input.Press(new(10, 0));
        Expect();
        Expect();
    }

    [Theory]
    [InlineData(0.5f, 1)]
    [InlineData(0.7f, 2)]
    public void Back_keys_in_quick_succession_count_once(float seconds, int times)
    {
        for (var i = 0; i < 2; i++)
        {
            Pass(i == 0 ? 1 : seconds);
            Input.KeyDown(Key.Escape);
            Input.KeyUp(Key.Escape);
            Step(0);
        }
        Assert.Equal(Enumerable.Repeat("escape", times), heard);
    }

    void Expect(params string[] events)
    {
        heard.Clear();
        Step();
        Assert.Equal(events, heard);
    }
}
