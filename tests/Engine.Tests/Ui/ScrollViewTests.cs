/*
 * Checks scrolling by finger, wheel, keys and code. A view of 200 shows contents of 1000 that hang
 * from its top, so content.Y runs from 0 at the top to 800 at the end, while VerticalPart runs
 * from 1 down to 0. The constructor puts both on a canvas, and xUnit makes a new instance for each
 * test, so nothing is left over from the one before. Input is fed in first; where its effect needs
 * a frame, Step follows.
 */
using System.Numerics;

namespace Cellora.Engine.Tests;

public class ScrollViewTests : EngineTest
{
    readonly Canvas canvas = Scenes.Add(new Canvas());
    readonly Element content = new() { Anchor = Anchor.Top, Pivot = new(0.5f, 1), Size = new(300, 1000) };
    readonly ScrollView view = new() { Size = new(300, 200) };

    public ScrollViewTests()
    {
        view.Add(content);
        canvas.Add(view);
    }

    [Fact]
    public void The_contents_follow_the_finger_and_glide_on()
    {
        Finger.Down(view);
        Finger.Move(0, 120, 6);
        Assert.Equal(100, content.Y, 2); // the first step only made it a drag
        Finger.Up();
        Step(30);
        // Far beyond the 100 of the drag, so it glided, but short of the end at 800.
        Assert.InRange(content.Y, 250, 790);

        Finger.Down(view); // holds it
        var held = content.Y;
        Step(10);
        Assert.Equal(held, content.Y);

        Finger.Move(30, 0, 2); // across: moves nothing
        Finger.Up();
        Step(10);
        // A drag across must neither shift the contents sideways nor leave a glide behind.
        Assert.Equal(new Vector2(0, held), content.Offset);
    }

    [Fact]
    public void A_flick_between_two_frames_throws_too()
    {
        Finger.Down(view);
        Finger.Move(0, 20);
        // Lets go 30 units further on with no frame between. The finger's own way explains at most
        // 50, so reaching 100 takes a throw.
        Input.Release(Input.Pointer + new Vector2(0, 30));
        Step(30);
        Assert.InRange(content.Y, 100, 700);
    }

    /// <summary>
    /// The spring must settle alike at 60 frames a second and at 5.
    /// </summary>
    [Theory]
    [InlineData(1 / 60f)]
    [InlineData(0.2f)]
    public void The_ends_give_way_and_spring_back(float frame)
    {
        Finger.Down(view);
        Finger.Move(0, -150, 5);
        // The finger pulls 120 past the end after the step that starts the drag, and the contents
        // follow only part of the way.
        Assert.InRange(content.Y, -100, -50);
        Finger.Up();
        // As many frames as fit into one and a half seconds; for 0.2 that is 7.
        Step((int)(1.5f / frame), frame);
        Assert.Equal(0, content.Y, 3);

        view.Movement = ScrollMovement.Clamped;
        Finger.Down(view);
        Finger.Move(0, -150, 5);
        Assert.Equal(0, content.Y, 3);
    }

    [Fact]
    public void Code_moves_it_right_after_a_change_of_size_and_everybody_hears_of_it()
    {
        var heard = 0;
        view.Scrolled += () => heard++;
        content.Height = 600;
        view.VerticalPart = 0;
        Assert.Equal(400, content.Y);
        view.VerticalPart = 0.75f;
        // The way to go is 600 - 200 = 400, and 0.75 leaves a quarter of it above the view.
        Assert.Equal(100, content.Y, 3);
        Assert.Equal(0.75f, view.VerticalPart, 3);
        Step(3);
        // Two writes before the frame, yet one call: listeners hear of the frame's outcome, not of
        // each write.
        Assert.Equal(1, heard);

        // Moving the contents directly, past the view, must be noticed as well.
        content.Y = 50;
        Step(3);
        Assert.Equal(2, heard);

        content.Height = 150; // fits now, and goes back to where its pivot holds it
        Step(60);
        Assert.Equal(0, content.Y, 3);
        Assert.Equal(1, view.VerticalPart);
    }

    [Fact]
    public void A_drag_across_belongs_to_the_view_around()
    {
        var pages = new Row { Anchor = Anchor.Left, Pivot = new(0, 0.5f), FitsWidth = true, Size = new(0, 200) };
        var pager = new ScrollView { Size = new(300, 200), Horizontal = true, Vertical = false };
        pager.Add(pages);
        canvas.Add(pager);
        // Moves the view from the canvas into the first page of the pager, so that one scroll view
        // lies inside another.
        pages.Add(view);
        pages.Add(new Element { Size = new(300, 200) });

        Finger.Down(view);
        Finger.Move(-100, 20, 4);
        // Four steps of (-25, 5): the first decides who takes the drag, the other three move the
        // pages by 75.
        Assert.Equal(-75, pages.X, 2);
        Assert.Equal(0, content.Y, 3);
        Finger.Up();

        pager.HorizontalPart = 0;
        Finger.Down(view);
        Finger.Move(20, 100, 4);
        // Now mostly upwards, so the inner view takes it and the pages stay.
        Assert.Equal(0, pages.X);
        Assert.Equal(75, content.Y, 2);
        Finger.Up();
    }

    [Fact]
    public void The_wheel_moves_the_view_under_the_pointer()
    {
        Finger.To(view);
        Input.Scroll(new(0, -2));
        Step();
        // 144 for each unit of the wheel. Turning 5 back would lead to -432 and must stop at 0.
        Assert.Equal(288, content.Y, 2);
        Input.Scroll(new(0, 5));
        Step();
        Assert.Equal(0, content.Y, 3);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Page_keys_move_the_view_in_the_middle_of_the_window_wherever_the_pointer_rests(bool isHorizontal)
    {
        var other = new ScrollView { Y = 300, Size = new(300, 200) };
        other.Add(new Element { Size = new(300, 1000) });
        canvas.Add(other);
        other.VerticalPart = 1;
        (view.Horizontal, view.Vertical) = (isHorizontal, !isHorizontal);
        if (isHorizontal)
            (content.Anchor, content.Pivot, content.Size) = (Anchor.Left, new(0, 0.5f), new(1500, 200));
        // A page is nine tenths of the view: 180 of 200, or 270 of 300. The ends are 1000 - 200 =
        // 800 and 1500 - 300 = 1200, and contents that go sideways move to negative X.
        float[] places = isHorizontal ? [-270, -540, -1200, -930, 0] : [180, 360, 800, 620, 0];
        Finger.To(other);
        foreach (var (key, place) in new[] { Key.PageDown, Key.PageDown, Key.End, Key.PageUp, Key.Home }.Zip(places))
        {
            Press(key);
            Assert.Equal(isHorizontal ? new(place, 0) : new Vector2(0, place), content.Offset);
        }
        Assert.Equal(1, other.VerticalPart);

        // With no view left in the middle, the key must reach the other one.
        view.Destroy(); // a level editor has its board there
        Press(Key.End);
        Assert.Equal(0, other.VerticalPart);
    }

    [Fact]
    public void The_player_pages_on_while_writing_and_never_below_what_lies_above()
    {
        var field = new TextField(new Font(20)) { Y = 300, Size = new(200, 40) };
        canvas.Add(field);
        field.Edit();
        Press(Key.PageDown);
        Press(Key.End); // belongs to the text
        Input.Compose("ka");
        Press(Key.PageDown); // and this to the input method
        // One page from the first key; neither of the other two may have moved the view or ended
        // the field.
        Assert.Equal((180, true), (content.Y, field.IsEditing));
        field.EndEdit();
        // A canvas that catches the pointer keeps the keys from the view below it too.
        var curtain = Scenes.Add(new Canvas { CatchesPointer = true });
        Press(Key.End);
        Assert.Equal(180, content.Y);

        curtain.Destroy();
        Press(Key.End);
        Assert.Equal(800, content.Y);
    }

    [Fact]
    public void A_hand_that_holds_the_contents_holds_them_where_a_key_has_brought_them()
    {
        Finger.Down(view);
        Finger.Move(0, 50, 5);
        Press(Key.PageDown);
        var place = content.Y;
        // About 40 from the drag, whose first step of 10 does not count, and 180 from the key.
        Assert.InRange(place, 200, 230);
        Finger.Move(0, 1);
        // The drag must go on from the new place; measured from where it began, it would pull the
        // contents back.
        Assert.Equal(place + 1, content.Y, 2);
        Step(30);
        Press(Key.PageDown);
        Finger.Up();
        Step(30);
        // 1 from the finger and 180 from the second key. The finger had rested, so letting go adds
        // no glide.
        Assert.Equal(place + 181, content.Y, 2);
    }

    [Fact]
    public void A_frame_in_which_nothing_happens_costs_no_memory()
    {
        content.Add(new Column { FitsHeight = true });
        content.Children[0].Add(new Button { Size = new(300, 50) });
        canvas.Add(new TextField(new Font(20)) { Size = new(100, 20) });
        Finger.To(view);
        // What is made once, on first use, must be made before the counting starts.
        Step(20);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Step(100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// The button fills the contents, so a tap anywhere would click it. The first tap stops the
    /// glide and is used up by that; the second finds the contents at rest.
    /// </summary>
    [Fact]
    public void A_tap_that_stops_a_glide_clicks_nothing()
    {
        var clicks = 0;
        content.Add(new Button { Anchor = Anchor.Fill, Clicked = () => clicks++ });
        Finger.Down(view);
        Finger.Move(0, 60, 3);
        Finger.Up();
        Finger.Click(view);
        Assert.Equal(0, clicks);
        Finger.Click(view);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void The_wheel_brings_another_row_under_the_pointer()
    {
        Button Row(float y) => new() { Anchor = Anchor.Top, Y = y, Size = new(300, 128) };
        var (first, second) = (Row(-100), Row(-228));
        content.Add(first);
        content.Add(second);
        Finger.To(first);
        Input.Scroll(new(0, -1));
        Step(2);
        // The pointer was 100 below the top of the contents and is now at 244; the second row
        // covers 164 to 292.
        Assert.Equal((ControlState.Normal, ControlState.Hovered), (first.State, second.State));
    }

    /// <summary>
    /// Down and up come before the frame, so the key must count though no frame sees it held.
    /// </summary>
    static void Press(Key key)
    {
        Input.KeyDown(key);
        Input.KeyUp(key);
        Step();
    }
}
