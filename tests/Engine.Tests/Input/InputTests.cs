/*
 * Feeds presses, fingers and keys to Input by hand and reads back what a frame sees of them. Fed
 * events wait until the next Step, so each test feeds first, steps, and only then asserts. A press
 * and its release may share one step, and an ended touch is still listed for the frame of its end.
 */
using System.Numerics;

namespace Cellora.Engine.Tests;

public class InputTests : EngineTest
{
    [Fact]
    public void The_mouse_is_a_finger_that_is_still_there_in_the_frame_of_its_release()
    {
        Input.Press(new(10, 20));
        Assert.Empty(Input.Touches); // what is fed counts from the next frame on
        Step();
        Assert.Equal([new Touch(0, new(10, 20), TouchPhase.Began)], Input.Touches);
        Assert.True(Input.WentDown(MouseButton.Left) && Input.IsHeld(MouseButton.Left));

        Input.Move(new(30, 20));
        Step();
        Assert.Equal(TouchPhase.Moved, Input.Touches[0].Phase);
        Assert.False(Input.WentDown(MouseButton.Left));

        Input.Release(new(40, 20));
        Step();
        Assert.Equal([new Touch(0, new(40, 20), TouchPhase.Ended)], Input.Touches);
        Assert.True(Input.WentUp(MouseButton.Left) && !Input.IsHeld(MouseButton.Left));

        Step();
        Assert.Empty(Input.Touches);
        Assert.False(Input.WentUp(MouseButton.Left));
    }

    [Fact]
    public void A_press_and_a_release_between_two_frames_are_both_seen()
    {
        Input.Press(new(1, 1), MouseButton.Right);
        Input.Release(new(1, 1), MouseButton.Right);
        Input.KeyDown(Key.Escape);
        Input.KeyUp(Key.Escape);
        Step();
        Assert.True(Input.WentDown(Key.Mouse1) && Input.WentUp(Key.Mouse1) && !Input.IsHeld(Key.Mouse1));
        Assert.True(Input.WentBack);
        Assert.Empty(Input.Touches);
        Step();
        Assert.False(Input.WentBack);
    }

    [Fact]
    public void Further_fingers_are_counted_beside_the_one_that_is_the_pointer()
    {
        // Finger 7 and the press are the same pointer and share touch 0, so four calls make three
        // touches; fingers 8 and 9 become ids 1 and 2.
        Input.PutFinger(7, new(1, 1));
        Input.Press(new(1, 1));
        Input.PutFinger(8, new(2, 2));
        Input.PutFinger(9, new(3, 3));
        Step();
        Assert.Equal([0, 1, 2], Input.Touches.Select(static touch => touch.Id));

        Input.MoveFinger(9, new(4, 4));
        Input.LiftFinger(8);
        Step();
        Assert.Equal([new(1, new(2, 2), TouchPhase.Ended), new(2, new(4, 4), TouchPhase.Moved)], Input.Touches.Skip(1));
        Input.LiftFinger(7);
        Input.Release(new(1, 1));
        Step();
        // Finger 8 is already lifted, so moving it brings no touch back. The remaining finger
        // keeps id 2 although the touches before it are gone.
        Input.MoveFinger(8, new(5, 5));
        Step();
        Assert.Equal([new Touch(2, new(4, 4), TouchPhase.Stationary)], Input.Touches);

        Input.LetGo();
        // The first step still lists the touch as it ends, the second drops it.
        Step();
        Step();
        Assert.Empty(Input.Touches);
    }

    [Fact]
    public void A_window_that_loses_the_focus_ends_what_is_held_without_going_back()
    {
        Input.Press(Vector2.One);
        Input.KeyDown(Key.Escape);
        Step();
        // Letting go ends the Escape press too, but unlike a real release it does not count as
        // going back.
        Input.LetGo();
        Step();
        Assert.Equal(TouchPhase.Canceled, Input.Touches[0].Phase);
        Assert.False(Input.WentBack || Input.AnyHeld);

        Input.Release(Vector2.One); // comes late, for a press that is over
        Input.KeyUp(Key.Escape);
        Step();
        Assert.False(Input.WentBack || Input.WentUp(MouseButton.Left));
    }
}
