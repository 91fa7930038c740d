/*
 * Finds out who is drawn on top by stacking squares, covers and cameras over the middle of the
 * screen and reading that pixel after each change. The earlier tests fix the rules for sprites,
 * canvases and cameras; the later ones let a graphic throw while it is drawn or measured and
 * expect the rest of the picture to survive. Changes within a test build on each other, so its
 * steps can't be swapped freely.
 */
namespace Cellora.Engine.Tests;

public class DrawOrderTests : DrawingTest
{
    [Fact]
    public void What_is_drawn_last_has_the_greater_order_then_the_smaller_z_then_the_later_place_in_the_tree()
    {
        var early = Scenes.Add(Square(Red));
        var late = Scenes.Add(Square(Green));
        Assert.Equal(Green, See());

        early.Z = -0.5f;
        Assert.Equal(Red, See());

        // Order is compared before z: the red square still has the smaller z and loses all the
        // same.
        late.Order = 1;
        Assert.Equal(Green, See());

        // The orders are equal again, so z decides once more: -0.5 lies in front of 0.
        early.Order = 1;
        Assert.Equal(Red, See());

        late.Z = -1;
        Assert.Equal(Green, See());
    }

    [Fact]
    public void A_lift_raises_a_whole_group_with_a_camera_that_draws_between_its_canvases()
    {
        var page = Scenes.Add(new Canvas { Order = 5, With = { new Cover { Color = Red } } });
        var (below, above) = (new Cover { Color = Red }, new Cover { Color = Blue, Order = 2, Active = false });
        // The second camera looks at a green square 200 units aside, out of the main camera's
        // sight. Its order of 1 puts that view between the canvas at 0 and the blue cover at 2.
        var group = Scenes.Add(new SceneObject { new Canvas { below, above }, new Camera { Order = 1, X = 200 }, Square(Green, x: 200) });
        Assert.Equal(Red, See());

        // A lift of 6 has to carry the whole group past the page's 5 while its members keep their
        // order among themselves; otherwise red would stay on top.
        group.Lift = page.Order + 1;
        Assert.Equal(Green, See());

        above.Active = true;
        Assert.Equal(Blue, See());
    }

    [Fact]
    public void Each_sprite_is_sorted_by_its_own_place_in_the_world_and_not_by_its_parent()
    {
        // In the world this one is at z -9 and the green one at -5. Comparing the parents' z, or
        // only the places in the tree, would put green on top.
        Scenes.Add(new SceneObject { Square(Red, z: -9) });
        Scenes.Add(new SceneObject { Square(Green) }).Z = -5;
        Assert.Equal(Red, See());
    }

    [Fact]
    public void A_canvas_of_a_camera_lies_among_the_world_and_one_without_lies_above_everything()
    {
        var camera = Scenes.Find<Camera>()!;
        var canvas = Scenes.Add(new Canvas { Camera = camera, Order = 5 });
        canvas.Add(new Cover { Color = Red });
        var sprite = Scenes.Add(Square(Green, z: -10));
        Assert.Equal(Red, See());

        sprite.Order = 6;
        Assert.Equal(Green, See());

        // The sprite's order of 6 still exceeds the canvas's 5, but orders no longer count between
        // the two once the canvas has no camera.
        canvas.Camera = null;
        Assert.Equal(Red, See());
    }

    [Fact]
    public void Inside_a_canvas_the_tree_decides_unless_somebody_has_an_order_of_its_own()
    {
        var lifted = new Canvas("lifted") { Anchor = Anchor.Fill };
        lifted.Add(new Cover { Color = Green });
        Scenes.Add(new Canvas { lifted, new Cover { Color = Red } });
        Assert.Equal(Red, See());

        lifted.Order = 3;
        Assert.Equal(Green, See());
    }

    [Fact]
    public void Cameras_draw_by_depth_and_see_only_their_layers()
    {
        // Bit n of a mask admits layer n, so this camera sees layer 3 and draws after the main
        // one, while the next sees layer 4 and draws before it.
        Scenes.Add(new Camera { Depth = 1, Mask = 1 << 3 });
        Scenes.Add(new Camera { Depth = -1, Mask = 1 << 4 });
        var first = Scenes.Add(Square(Red, z: 5));
        Scenes.Add(Square(Green));
        Assert.Equal(Green, See());

        first.Layer = 3;
        Assert.Equal(Red, See());

        first.Layer = 4; // the main camera wipes over it
        Assert.Equal(Green, See());
    }

    [Fact]
    public void What_is_gone_hidden_or_fails_leaves_the_others_alone()
    {
        Scenes.Add(Square(Red));
        var gone = Scenes.Add(Square(Green));
        var hidden = Scenes.Add(Square(Green));
        var failing = Scenes.Add(new Failing());
        var log = new List<string>();
        Log.Written += (_, line) => log.Add(line);
        Log.ToConsole = false;
        gone.Destroy();
        hidden.Visible = false;
        Assert.Equal(Red, See());
        // A second picture proves that the failing graphic was switched off by the first: another
        // attempt would log a second line.
        Assert.Equal(Red, See());
        Assert.Single(log);
        Assert.False(failing.Visible);
    }

    [Fact]
    public void What_cannot_tell_its_size_is_hidden_too()
    {
        Log.ToConsole = false;
        Scenes.Add(Square(Red));
        var shapeless = Scenes.Add(new Shapeless());
        Assert.Equal(Red, See());
        Assert.False(shapeless.Visible);
    }

    /// <summary>Whoever measures first, the renderer or the pointer, with or without a button that has to be within reach.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void A_mistake_in_one_layout_costs_only_its_own_picture(int order, bool isSerious)
    {
        var errors = new List<string>();
        Log.Written += (_, line) => errors.Add(line);
        Log.ToConsole = false;
        var clicks = 0;
        var button = new Button { Size = new(100, 100), Y = 200, IsSerious = isSerious, Clicked = () => clicks++ };
        var neighbour = new Image { Size = new(10, 10), CatchesPointer = true };
        // The exception comes from asking for a size, not from drawing. Both children catch the
        // pointer, so the search for what was clicked can meet the broken row as well as the
        // renderer can.
        var broken = new Row { neighbour, new Unmeasured { Order = order, CatchesPointer = true } };
        Scenes.Add(new Canvas { new Cover { Color = Red }, button, broken });
        Renderer.Target = new SkiaSharp.SKCanvas(new SkiaSharp.SKBitmap(100, 150));

        Step(60);
        Finger.Click(button);
        Assert.Equal(1, clicks);
        Assert.Equal(Red, See());
        // More than 60 frames have passed, with a click among them, and the mistake may still be
        // reported just once.
        Assert.Single(errors);
    }

    sealed class Unmeasured : Element
    {
        public override System.Numerics.Vector2 PreferredSize => throw new InvalidOperationException("no size");
    }

    sealed class Shapeless : Sprite
    {
        public override Rect Bounds => throw new InvalidOperationException("no size");
    }

    sealed class Failing : Graphic
    {
        public override Rect Bounds => new(-1, -1, 2, 2);

        /// <summary>
        /// Throws halfway, with a Save that has no Restore and an empty clip in force, so the
        /// renderer has to cope with a changed canvas and not only with the exception.
        /// </summary>
        protected internal override void Draw(Painter painter)
        {
            painter.Canvas.Save();
            painter.Canvas.ClipRect(default);
            throw new InvalidOperationException("can't draw");
        }
    }
}
