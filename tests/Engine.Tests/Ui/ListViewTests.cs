/*
 * Checks that a list makes just the rows in sight, however it is scrolled, resized or refilled.
 * Numbers is a list that draws nothing: ShowRow and HideRow keep a set of the indices shown, which
 * the tests read as text. Rows are 40 high and 10 apart, so row n starts at 50 * n, and a view of
 * 200 holds four of them at either end.
 */
using System.Numerics;

namespace Cellora.Engine.Tests;

public class ListViewTests : EngineTest
{
    readonly Canvas canvas = Scenes.Add(new Canvas());

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Only_rows_in_sight_exist(bool fromEnd)
    {
        var list = new Numbers(fromEnd) { Size = new(300, 200) };
        canvas.Add(list);
        list.Fill(10_000);
        Assert.Equal("0 1 2 3", list.Shown); // the next one would begin right at the edge

        list.VerticalPart = fromEnd ? 1 : 0;
        Step();
        // The view starts at 499,990 - 200 = 499,790, just where row 9995 ends, so that row is
        // out.
        Assert.Equal("9996 9997 9998 9999", list.Shown);

        list.VerticalPart = fromEnd ? 0 : 1;
        Finger.Down(list);
        Finger.Move(0, 10);
        Finger.Move(0, fromEnd ? -75 : 75);
        // The first move only starts the drag, the second shifts the view to 75 to 275: row 0
        // ended at 40, row 5 begins at 250.
        Assert.Equal("1 2 3 4 5", list.Shown);

        list.Height = 100; // the window has changed
        Step();
        list.Fill(2);
        Assert.Equal("0 1", list.Shown);
    }

    [Fact]
    public void A_list_that_is_shortened_at_its_end_shows_its_new_end_at_once()
    {
        var list = new Numbers(fromEnd: false) { Size = new(300, 200) };
        canvas.Add(list);
        list.Fill(1000);
        list.VerticalPart = 0;
        Step();
        list.Fill(10);
        // Ten rows are 490 high, so the view must jump back to 290, without a frame between.
        Assert.Equal("6 7 8 9", list.Shown);
    }

    [Fact]
    public void New_rows_fill_the_view_that_is_left_at_the_end_of_the_frame()
    {
        var list = new Numbers(fromEnd: false) { Size = new(300, 200) };
        canvas.Add(list);
        list.Fill(1000);
        list.VerticalPart = 0;
        Step();
        list.VerticalPart = 1;
        // Refilled while the view is briefly at the top; what counts is where it stands when the
        // frame ends.
        list.Fill(1000);
        list.VerticalPart = 0;
        Step();
        Assert.Equal("996 997 998 999", list.Shown);

        list.Height = 100;
        list.Fill(1000);
        list.Height = 200;
        Step();
        Assert.Equal("996 997 998 999", list.Shown);
    }

    [Fact]
    public void A_row_that_was_used_again_under_the_finger_takes_no_click()
    {
        var clicks = 0;
        var list = new Numbers(fromEnd: false) { Size = new(300, 200) };
        var row = new Button { Anchor = Anchor.Top, Y = -20, Size = new(300, 40), Clicked = () => clicks++ };
        list.Content!.Add(row);
        canvas.Add(list);
        list.Fill(10);
        Finger.Down(row);
        // Refilling between press and release must cancel the press, even though the button has
        // not moved.
        list.Fill(9);
        Finger.Up();
        Assert.Equal(0, clicks);
        // A whole click afterwards still counts, so the button was not switched off for good.
        Finger.Click(row);
        Assert.Equal(1, clicks);
    }

    sealed class Numbers : ListView
    {
        readonly SortedSet<int> shown = [];

        public Numbers(bool fromEnd)
        {
            FromEnd = fromEnd;
            Add(new Element
            {
                Anchor = fromEnd ? Anchor.Bottom : Anchor.Top, Pivot = new(0.5f, fromEnd ? 0 : 1), Size = new(300, 0),
            });
        }

        public string Shown => string.Join(' ', shown);

        public void Fill(int count) => SetRows(Enumerable.Repeat(40f, count), spacing: 10);

        /// <summary>
        /// Fails when a row is shown twice without being hidden between, as HideRow fails for a row
        /// that is not shown.
        /// </summary>
        protected override void ShowRow(int index) => Assert.True(shown.Add(index));

        protected override void HideRow(int index) => Assert.True(shown.Remove(index));
    }
}
