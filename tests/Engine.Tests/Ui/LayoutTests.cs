/*
 * Checks how rows, columns and grids place and measure their children. Layout is expected to be
 * right as soon as it is read, so the tests change a size, a text or the order and compare at
 * once. One test builds random trees to find places that were kept too long; the others use
 * numbers that can be worked out by hand. Box makes a plain child of fixed size, and Flat drops
 * the depth from a position.
 */
using System.Numerics;

namespace Cellora.Engine.Tests;

public class LayoutTests : EngineTest
{
    [Fact]
    public void Places_are_right_in_the_call_that_changed_something()
    {
        var row = new Row { Size = new(300, 50), Spacing = 10, Align = Align.Center };
        var (first, second, third) = (Box(40, 20), Box(40, 30), Box(40, 40));
        row.Add(first);
        row.Add(second);
        row.Add(third);
        // 3 * 40 + 2 * 10 = 140 units centred in the row, so the first box covers -70 to -30.
        Assert.Equal([-50, 0, 50], [first.Position.X, second.Position.X, third.Position.X]);

        second.Active = false; // takes no room
        // The spacing goes with the hidden box: 90 units are left, starting at -45.
        Assert.Equal([-25, 25], [first.Position.X, third.Position.X]);

        first.Width = 80;
        // Now 80 + 10 + 40 = 130 units start at -65; the second box begins at 25.
        Assert.Equal([-25, 45], [first.Position.X, third.Position.X]);

        row.Width = 500;
        row.Align = Align.TopLeft;
        third.Index = 0;
        // From the left edge at -250, third covers 40 units and first starts at -200. Both touch
        // the top at 25, so their half heights give 25 - 20 = 5 and 25 - 10 = 15.
        Assert.Equal([new(-230, 5), new(-160, 15)], [Flat(third), Flat(first)]);

        third.Destroy();
        // Destroy must free the room in this very call, without waiting for a frame: -250 + 40 =
        // -210.
        Assert.Equal(-210, first.Position.X);
    }

    /// <summary>Places are kept once somebody has read them, so a change must reach all that depend on it.</summary>
    [Fact]
    public void Whoever_reads_whatever_when_finds_everything_at_the_same_place()
    {
        for (var seed = 0; seed < 300; seed++)
        {
            // A seed for each tree makes a failure repeatable; the message names it.
            var random = new Random(seed);
            var all = new List<Element>();
            AddParts(new Element { Size = new(400, 400) }, 3, random, all);
            for (var i = 0; i < 5; i++)
            {
                var item = all[random.Next(all.Count)];
                item.Width = random.Next(20, 300);
                item.Active = random.Next(4) > 0;
                item.Scale = random.Next(1, 3);
                // Reading a random place between changes gets some places kept and others not,
                // which is the state where a missed update shows.
                _ = all[random.Next(all.Count)].World;
            }

            // Read once as things stand, then again after Touch on each element. A place that had
            // gone stale differs between the two readings.
            var places = all.ConvertAll(static item => item.ToWorld(item.Rect.Max));
            all.ForEach(static item => item.Touch());
            for (var i = 0; i < all.Count; i++)
                Assert.True(Vector2.Distance(places[i], all[i].ToWorld(all[i].Rect.Max)) < 0.01f, $"{all[i]} of tree {seed}");
        }
    }

    /// <summary>
    /// Adds one to three parts to the parent and goes on below each until depth is 0, so depth 3
    /// gives four levels. Labels and boxes get children too. The root itself is not put into the
    /// list.
    /// </summary>
    static void AddParts(Element parent, int depth, Random random, List<Element> all)
    {
        for (var i = random.Next(1, 4); i > 0; i--)
        {
            Element part = random.Next(4) switch
            {
                0 => new Column { Spacing = 4, FitsHeight = true, ChildWidth = ChildSize.Preferred },
                1 => new Row { Spacing = 4, FitsWidth = true, ChildHeight = ChildSize.Preferred },
                2 => new Label("text", new Font(20)),
                _ => Box(random.Next(10, 50), random.Next(10, 50)),
            };
            parent.Add(part);
            all.Add(part);
            if (depth > 0)
                AddParts(part, depth - 1, random, all);
        }
    }

    [Fact]
    public void A_column_is_as_high_as_its_texts_need_it_at_the_width_they_get()
    {
        var canvas = Scenes.Add(new Canvas());
        var text = new Label("Take the gift before it is gone", new Font(20)) { Wraps = true };
        var below = Box(30, 30);
        var card = new Column
        {
            Anchor = Anchor.FillTop, Pivot = new(0.5f, 1), SizeDelta = new(-440, 0), Padding = 10, Spacing = 5, FitsHeight = true,
            ChildWidth = ChildSize.Fill, ChildHeight = ChildSize.Preferred,
        };
        card.Add(text);
        card.Add(below);
        canvas.Add(card);

        var one = new Font(20).LineHeight;
        // 640 - 440 = 200 for the card, less 10 of padding on both sides. At 180 the text needs
        // two lines.
        Assert.Equal(180, text.Width);
        Assert.Equal(20 + 5 + 30 + 2 * one, card.Height, 3);
        // The card's pivot is at its top, so the middle of the lower box is padding, text, spacing
        // and half of 30 below it.
        Assert.Equal(below.WorldPosition.Y, card.ToWorld(new(0, -10 - 2 * one - 5 - 15)).Y, 4);

        Screen.Resize(1280, 960); // wider: the text is on one line, and the card follows
        Assert.Equal(20 + 5 + 30 + one, card.Height, 3);
        text.Text = "1\n2\n3";
        Assert.Equal(20 + 5 + 30 + 3 * one, card.Height, 3);
        Assert.Equal(below.WorldPosition.Y, card.ToWorld(new(0, -10 - 3 * one - 5 - 15)).Y, 4);
    }

    [Fact]
    public void Groups_measure_groups()
    {
        var line = new Row { FitsWidth = true, FitsHeight = true, Padding = new(1, 2, 3, 4) };
        line.Add(Box(10, 10));
        var all = new Column { FitsWidth = true, FitsHeight = true, Spacing = 6 };
        all.Add(line);
        var box = Box(50, 20);
        all.Add(box);
        // The line is 10 + 2 + 4 = 16 high, and 16 + 6 + 20 = 42. Its width of 14 is less than the
        // box's 50.
        Assert.Equal(new Vector2(50, 42), all.Size);
        line.Add(Box(70, 10));
        // The line has grown to 10 + 70 + 1 + 3 = 84 and must widen the column around it.
        Assert.Equal(new Vector2(84, 42), all.Size);
        // At the upper left of what is left: -42 + 25 = -17, and -21 + 10 = -11.
        Assert.Equal(new Vector2(-17, -11), Flat(box));
    }

    /// <summary>
    /// Cells lie 50 + 5 = 55 apart. With neither columns nor rows given, as many fit as the width
    /// allows: 4 * 50 + 3 * 5 = 215 goes into 240, a fifth would need 270. Four rows that run down
    /// put the last three of seven cells into a second column.
    /// </summary>
    [Theory]
    [InlineData(3, 0, false, "-55 55, 0 55, 55 55, -55 0, 0 0, 55 0, -55 -55")]
    [InlineData(0, 0, false, "-82.5 27.5, -27.5 27.5, 27.5 27.5, 82.5 27.5, -82.5 -27.5, -27.5 -27.5, 27.5 -27.5")]
    [InlineData(0, 4, true, "-27.5 82.5, -27.5 27.5, -27.5 -27.5, -27.5 -82.5, 27.5 82.5, 27.5 27.5, 27.5 -27.5")]
    public void A_grid_fills_its_lines(int columns, int rows, bool runsDown, string expected)
    {
        var grid = new Grid
        {
            Size = new(240, 240), CellSize = new(50), Spacing = new(5), Align = Align.Center,
            Columns = columns, Rows = rows, RunsDown = runsDown,
        };
        for (var i = 0; i < 7; i++)
            grid.Add(Box(1, 1));
        // Written invariantly, since a decimal comma of the machine's language would spoil the
        // comparison.
        Assert.Equal(expected, string.Join(", ", grid.Children.Select(item => FormattableString.Invariant($"{item.X} {item.Y}"))));
        Assert.Equal(new Vector2(50), ((Element)grid.Children[6]).Size);
    }

    static Element Box(float width, float height) => new() { Size = new(width, height) };

    static Vector2 Flat(SceneObject item) => new(item.Position.X, item.Position.Y);
}
