/*
 * Checks that a horizontal scroll view comes to rest on whole pages after drags, wheel turns,
 * resizing and rebuilding. Most tests use the sample with level pages, and the constructor
 * collects in changes the pages that OnChangeItem reports. Input is followed by a pass of time,
 * because the row glides to its page.
 */
using System.Numerics;

namespace Cellora.Game.Tests;

public sealed class SnapTests : GameTest
{
    readonly HorizontalScrollRectSnap snap;
    readonly List<int> changes = [];

    public SnapTests()
    {
        snap = OpenSample<HorizontalScrollRectSnap>("LevelPages");
        // Subscribed after the sample has opened, so changes holds what the test itself causes.
        snap.OnChangeItem += (index, _) => changes.Add(index);
    }

    Vector2 Middle => snap.SR.ToScreen(default);

    /// <summary>
    /// Pages are 592 apart. A quick drag turns one page even after 60 pixels, a slow one must pass
    /// the half of 296, and a pull to the right on the first page leads back to it.
    /// </summary>
    [Theory]
    [InlineData(-60, 0.1f, 1)]
    [InlineData(-400, 0.1f, 1)] // beyond the half, and still only one page
    [InlineData(-200, 0.5f, 0)]
    [InlineData(-400, 0.5f, 1)]
    [InlineData(200, 0.1f, 0)]
    public void A_drag_ends_on_a_whole_page(float way, float seconds, int page)
    {
        Input.Press(Middle);
        Step();
        // A short first move starts the drag; the time that passes after it makes the drag quick
        // or slow.
        Input.Move(Middle + new Vector2(Math.Sign(way) * 20, 0));
        Pass(seconds);
        Input.Move(Middle + new Vector2(way, 0));
        Input.Release(Middle + new Vector2(way, 0));
        Pass(1);

        Assert.Equal(-592 * page, snap.HLG!.X);
        Assert.Equal(page == 0 ? [] : [page], changes);
        Assert.Equal("star", ((Image)snap.IndicatorParent.Children[page]).Picture);
        Assert.Null(snap.TargetItem);
    }

    [Fact]
    public void The_wheel_turns_pages_and_a_wider_view_keeps_the_page_in_its_middle()
    {
        Wheel(Middle, -1);
        Pass(1);
        snap.SR.Width = 620;
        Pass(0.1f);

        Assert.Equal([1], changes);
        // The page turned to is in the middle of the wider view, and resizing reported no change.
        Assert.Equal(0, snap.HLG!.Children[1].WorldPosition.X, 0.001f);
    }

    [Fact]
    public void Contents_that_are_no_row_become_one()
    {
        var (first, second, own) = (new Element { Size = new(100) }, new Element { Size = new(100) }, new HorizontalScrollRectSnap());
        Scenes.Add(new Canvas { new ScrollView { Size = new(200), With = { new Element { first, second }, own } } });
        Step();
        own.Next(immediately: false);
        Pass(1);

        // The snap has put the loose items into a row by itself: one item of 100 further is -100.
        // The items are moved there, not replaced.
        Assert.Equal((-100, 0), (own.HLG!.X, second.WorldPosition.X));
        Assert.True(IsAlive(first));
    }

    [Fact]
    public void A_smaller_grid_uses_the_same_buttons_and_numbers_them_anew()
    {
        var buttons = snap.Owner.FindAllBelow<HexButton>();
        snap.Move(2, immediately: true);
        // Page 2 was open and no longer exists, so the view falls back to page 1. Six buttons stay
        // active with fresh labels.
        snap.Owner.FindComponent<ScrollRectLevel>()!.Rebuild(2, 3, 1);

        Assert.Equal(buttons, snap.Owner.FindAllBelow<HexButton>());
        Assert.Equal(["1", "2", "3", "17", "18", "19"],
            snap.Owner.FindAllBelow<HexButton>(inactive: false).Select(static level => level.Text));
        Assert.Equal([2, 1], changes); // its page is gone
    }
}
