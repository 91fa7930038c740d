/*
 * Checks which wish wins when an element's size could come from several sources: its anchor, its
 * own width, its text or the group it is in. Sizes are read right after each change, with no
 * canvas or frame needed.
 */
namespace Cellora.Engine.Tests;

public class SizingTests : EngineTest
{
    static readonly Font font = new(24);

    [Fact]
    public void Of_anchor_and_width_the_last_one_holds()
    {
        // Initializers run in the order written, so the same two settings, swapped, give the width
        // of 500 here and the parent's 640 below.
        var sized = new Element { Anchor = Anchor.FillWidth, Width = 500 };
        var stretched = new Element { Width = 284, Height = 84, Anchor = Anchor.FillWidth };
        _ = new Element { Size = new(640, 960), With = { sized, stretched } };
        Assert.Equal([500, 640, 84], [sized.Width, stretched.Width, stretched.Height]);
    }

    [Fact]
    public void A_plain_column_stacks_its_labels_and_follows_their_texts()
    {
        var (upper, lower) = (new Label("One", font), new Label("Two", font));
        var column = new Column { upper, lower };
        Assert.Equal(font.LineHeight, upper.Position.Y - lower.Position.Y, 0.01f);

        upper.Text = "One, and much longer\nthan before";
        // Two lines above and one below; without settings of its own, the column takes the height
        // and width of its labels.
        Assert.Equal(3 * font.LineHeight, column.Height, 0.01f);
        Assert.Equal(upper.PreferredSize.X, column.Width, 0.01f);
    }

    [Fact]
    public void What_grows_takes_the_rest_whenever_it_changes()
    {
        var (box, rest) = (new Element { Width = 100 }, new Element { Grows = true });
        var row = new Row { Size = new(400, 50), Spacing = 10, With = { box, rest } };
        // 400 - 100 - 10 = 290, and the row's full height.
        Assert.Equal(new(290, 50), rest.Size);

        row.Width = 200;
        Assert.Equal(90, rest.Width);

        box.Active = false;
        // A hidden neighbour gives back its spacing as well as its width.
        Assert.Equal(200, rest.Width);
    }

    [Fact]
    public void A_text_that_may_be_shortened_gives_way_and_comes_back()
    {
        var name = new Label("A name that is much too long", font) { Fit = Fit.Shorten };
        var row = new Row { Size = new(200, 50), With = { name, new Element { Width = 80 } } };
        // 200 - 80 = 120 is left for the name. With 820 to spare it must stop at its natural
        // width, since it does not grow.
        Assert.Equal(120, name.Width, 0.01f);

        row.Width = 900;
        Assert.Equal(name.PreferredSize.X, name.Width, 0.01f);
    }
}
