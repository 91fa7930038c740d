/*
 * Checks a sideways pager with a vertical list inside it, and which of the two gets a drag, a
 * wheel turn or a trackpad stroke. The constructor builds both and writes the direction of each
 * page turn into swipes: 1 for a drag to the right, -1 for one to the left. The last two tests
 * look at the helper that tidies a view and at the scroll bar.
 */
using System.Numerics;

namespace Cellora.Game.Tests;

public sealed class SwipeTests : GameTest
{
    readonly List<int> swipes = [];
    /// <summary>
    /// Three pages of 640 side by side; X = -640 shows the middle one, so there is room to turn
    /// both ways.
    /// </summary>
    readonly Element pages = new() { Anchor = Anchor.Left, Pivot = new(0, 0.5f), Size = new(1920, 960), X = -640 };
    readonly Element rows = new() { Anchor = Anchor.FillTop, Pivot = new(0.5f, 1), Height = 1920 };
    readonly ScrollBar bar = new();

    public SwipeTests()
    {
        var pager = new HorizontalOnlyScrollRect { Anchor = Anchor.Fill, With = { pages } };
        pager.onDragEnded += (direction, _) => swipes.Add(direction);
        pages.Add(new VerticalRoutingScrollRect { Size = new(640, 600), Inertia = false, With = { rows, bar } });
        Scenes.Add(new Canvas { pager });
        Step();
    }

    /// <summary>
    /// 20 pixels are enough and 19 are not. An even diagonal belongs to the list: the rows move and
    /// the page stays.
    /// </summary>
    [Theory]
    [InlineData(20, 0, 1)]
    [InlineData(-200, 60, -1)]
    [InlineData(19, 0, 0)]
    [InlineData(100, 100, 0)]
    public void A_sideways_drag_over_the_list_is_a_swipe_from_twenty_pixels_on(float x, float y, int direction)
    {
        Drag(Screen.Size / 2, Screen.Size / 2 + new Vector2(x, y));
        Pass(0.5f);

        Assert.Equal(direction == 0 ? [] : [direction], swipes);
        Assert.Equal((direction == 0, x == y), (pages.X == -640, rows.Y > 0));
    }

    [Fact]
    public void The_wheel_turns_one_page_but_not_from_the_end_of_a_list()
    {
        Wheel(Screen.Size / 2, 3);
        Assert.Empty(swipes);

        // This point lies outside the list, which is 600 high in the middle of the 960. The second
        // turn comes while the page still moves and is dropped.
        Wheel(new Vector2(320, 50), -1);
        Wheel(new Vector2(320, 50), -1);
        Assert.Equal([-1], swipes);
    }

    [Fact]
    public void Fingers_on_a_trackpad_turn_one_page_once_they_go_some_way()
    {
        for (var speed = 1; speed < 9; speed++)
        {
            Input.Scroll(new(0.02f * speed, 0));
            Step(0.05f);
            // The way adds up: 0.02 + 0.04 = 0.06 isn't enough, the third step makes 0.12 and
            // turns the page. The faster steps after it belong to the same stroke.
            Assert.Equal(speed < 3 ? [] : [-1], swipes);
        }
    }

    [Fact]
    public void A_stroke_turns_one_page_however_long_it_takes_and_a_wheel_goes_on()
    {
        Turn(1.5f, new(0.05f, 0));
        Assert.Equal([-1], swipes);
        // The pause ends the stroke; without it the next scrolling would count as more of the
        // same.
        Step(0.2f);
        Turn(0.06f, new(0.05f, 0));
        Step(0.2f);
        Turn(0.2f, new(0.05f, 0)); // begins while the page before still turns
        Assert.Equal([-1, -1, -1], swipes);
        // Turning back needs no pause: the opposite direction begins a new stroke.
        Turn(0.3f, new(-0.05f, 0));
        Assert.Equal([-1, -1, -1, 1], swipes);

        Pass(1);
        swipes.Clear();
        Wheel(new Vector2(320, 50), -1);
        // Full notches count as a wheel and not as a stroke, so they keep turning pages: three
        // more within the second.
        Turn(1, new(0, -1));
        Assert.Equal([-1, -1, -1, -1], swipes);

        void Turn(float seconds, Vector2 notches)
        {
            for (; seconds > 0; seconds -= 0.02f)
            {
                Input.Scroll(notches);
                Step(0.02f);
            }
        }
    }

    [Fact]
    public void Tidying_up_a_view_keeps_its_bar_and_fits_it_to_the_first_item()
    {
        var (helper, content) = (new ScrollRectConvertHelper(), new Element { Size = new(10, 900) });
        var viewport = new Element { content };
        var view = new ScrollView { Size = new(50, 300), Viewport = viewport, Content = content };
        content.Add(new Element { Size = new(200, 40) });
        Array.ForEach<SceneObject>([viewport, new Element(), new ScrollBar()], view.Add);
        view.Add(helper);
        helper.AutoInitialSetting();

        // The plain element is dropped while viewport and bar stay. The width of 200 comes from
        // the first item, the height of 300 from the view, and the list stands at its top.
        Assert.Equal((2, new Vector2(200, 300), 200, 1), (view.Children.Count, viewport.Size, content.Width, view.VerticalPart));
    }

    [Fact]
    public void The_scroll_bar_moves_the_list_and_leaves_when_all_fits()
    {
        Drag(bar.ToScreen(bar.Handle.Center), new Vector2(630, 0));
        // The handle at its lower end means the full way of the list: 1920 - 600 = 1320.
        Assert.Equal(1320, rows.Y, 0.1f);

        rows.Height = 300;
        Step();
        Assert.False(bar.Visible);
    }
}
