/*
 * Plays pointer gestures on a canvas and compares the events that arrive, and their order, with a
 * shared log. PointerRecorder and DragRecorder components write that log, while Finger and Input
 * produce the gestures. The later tests cover which element lies on top, clipping, and presses
 * that end without a click.
 */
using System.Numerics;

namespace Cellora.Engine.Tests;

public class PointerTests : EngineTest
{
    readonly Canvas canvas = Scenes.Add(new Canvas());
    readonly List<string> log = [];

    [Fact]
    public void Events_go_to_the_nearest_handler_and_there_to_everybody()
    {
        // The picture catches the pointer but has no handler, so the events climb to the row,
        // where both recorders hear them in the order they were added.
        canvas.Add(new Element("row")
        {
            new PointerRecorder("row", log),
            new PointerRecorder("effect", log),
            Catcher("picture"),
        });
        Finger.Click((Element)canvas.Child("row/picture")!);
        Assert.Equal(
            ["row enter", "effect enter", "row down", "effect down", "row up", "effect up", "row click", "effect click"], log);
    }

    [Fact]
    public void The_release_belongs_to_who_was_pressed_and_only_clicks_there()
    {
        Add("left", -100);
        Add("right", 100);
        Finger.Down((Element)canvas.Children[0]);
        Finger.To((Element)canvas.Children[1]);
        Finger.Up();
        Assert.Equal(["left enter", "left down", "left exit", "right enter", "left up"], log);
    }

    [Fact]
    public void Escape_in_the_frame_of_a_click_closes_nothing_that_it_has_opened()
    {
        // Both halves of Escape are fed before the finger goes up, so the back key and the click
        // fall into one frame, and the click wins.
        Finger.Down(Vector2.One);
        Input.KeyDown(Key.Escape);
        Input.KeyUp(Key.Escape);
        Finger.Up();
        Assert.False(Input.WentBack);
    }

    [Fact]
    public void What_vanishes_under_the_finger_passes_no_click_on()
    {
        Add("below", 0);
        var shade = new Button { Size = new(300, 300) };
        // The shade destroys itself inside its own down event, so by the release it is gone and
        // "below" lies free under the finger. It must still hear nothing of this press.
        shade.Add(new PointerRecorder("shade", log) { WhenDown = shade.Destroy });
        canvas.Add(shade);
        Finger.Click(shade);
        Assert.DoesNotContain("below down", log);
        Assert.DoesNotContain("below click", log);
    }

    [Fact]
    public void A_drag_takes_the_click_from_the_button_it_began_on()
    {
        var list = new Element { Size = new(300, 300) };
        var button = new Button { Size = new(100, 100), Clicked = () => log.Add("clicked") };
        list.Add(new DragRecorder(log));
        list.Add(button);
        canvas.Add(list);

        Finger.Down(button);
        // Moving by 4 stays a click: the list is only told to prepare.
        Finger.Move(4, 0); // a finger is never quite still
        Finger.Up();
        Assert.Equal(["prepare", "clicked"], log);

        log.Clear();
        Finger.Down(button);
        // Moving by 20 is a drag: begin and the first drag both report the whole 20, the button
        // loses its press, and the release logs "end" but no "clicked".
        Finger.Move(0, 20);
        Assert.Equal(ControlState.Hovered, button.State); // no longer pressed
        Finger.Move(0, 10);
        Finger.Up();
        Assert.Equal(["prepare", "begin 0 20", "drag 0 20", "drag 0 10", "end"], log);
    }

    [Fact]
    public void The_pointer_meets_things_in_the_reverse_order_of_drawing()
    {
        var camera = Scenes.Add(new Camera());
        var seen = Scenes.Add(new Canvas { Camera = camera, Order = 900 });
        seen.Add(Catcher("page"));
        seen.Add(Catcher("later"));
        Assert.Equal("later", Top());

        // Children are drawn in index order, so the one moved to the end is met first.
        seen.Children[0].Index = 1;
        Assert.Equal("page", Top());

        var popup = Scenes.Add(new Canvas { Camera = camera, Order = 1000 });
        // Being first in the scene would put the popup below; its higher Order must outweigh that.
        popup.Index = 0;
        popup.Add(Catcher("popup"));
        Assert.Equal("popup", Top());

        // The shared canvas has no camera. It lies above both camera canvases, although their
        // orders are 900 and 1000.
        canvas.Add(Catcher("overlay"));
        Assert.Equal("overlay", Top());

        canvas.Children[0].Scale = 0;
        Assert.Equal("popup", Top());
        popup.Active = false;
        Assert.Equal("page", Top());
    }

    [Fact]
    public void What_a_parent_clips_away_is_not_there()
    {
        var hole = new Element { Size = new(100, 100), Clips = true };
        var button = new Button { Size = new(400, 400), Clicked = () => log.Add("clicked") };
        hole.Add(button);
        canvas.Add(hole);
        // 150 from the middle is inside the button, which reaches to 200, but outside the hole,
        // which ends at 50.
        Finger.Down(button.ToScreen(new(150, 0)));
        Finger.Up();
        Assert.Empty(log);
        Finger.Click(button);
        Assert.Equal(["clicked"], log);
    }

    [Fact]
    public void A_lost_window_ends_a_press_without_a_click()
    {
        Add("button", 0);
        Finger.Down((Element)canvas.Children[0]);
        Input.LetGo();
        Step();
        // The press already ended in the step before, so this late release adds no second "button
        // up".
        Finger.Up();
        Assert.Equal(["button enter", "button down", "button up"], log);
    }

    [Fact]
    public void A_touch_that_the_system_takes_back_clicks_nothing()
    {
        Add("button", 0);
        Touch(isCancelled: true);
        Assert.Equal(["button enter", "button down", "button up"], log);
        Assert.Equal(TouchPhase.Canceled, Input.Touches[0].Phase);
        Touch(isCancelled: false);
        Assert.Contains("button click", log);

        void Touch(bool isCancelled)
        {
            Input.PutFinger(7, Vector2.One);
            Finger.Down((Element)canvas.Children[0]);
            // The release is fed together with the lifted finger. When that finger is cancelled,
            // the cancellation must win over the release, or a click would follow.
            Input.Release(Input.Pointer);
            Input.LiftFinger(7, isCancelled);
            Step();
        }
    }

    void Add(string name, float x)
    {
        canvas.Add(new Element { Size = new(50, 50), X = x });
        canvas.Children[^1].Add(new PointerRecorder(name, log));
    }

    static Element Catcher(string name) => new(name) { Size = new(100, 100), CatchesPointer = true };

    static string? Top() => HitTest.Top(Screen.Size / 2)?.Name;
}
