/*
 * Checks where elements lie and how large they are as the window, the camera or a parent changes.
 * The tests build a small tree, change something and read the result in the same call, with no
 * frame stepped between. Without a camera, the numbers rest on a canvas of 640 by 960 units, 48 of
 * them to a world unit. Near allows for rounding in transformed points, while sizes are compared
 * exactly.
 */
using System.Numerics;

namespace Cellora.Engine.Tests;

public class ElementTests : EngineTest
{
    [Fact]
    public void A_rectangle_is_right_in_the_same_call_whatever_changed_above_it()
    {
        var canvas = Scenes.Add(new Canvas());
        var panel = new Element { Anchor = Anchor.FillTop, Pivot = new(0.5f, 1), SizeDelta = new(-48, 100), Y = -10 };
        var badge = new Element { Anchor = Anchor.TopRight, Size = new(36, 36) };
        panel.Add(badge);
        canvas.Add(panel);
        // 640 - 48 = 592. The badge sits on the panel's top right corner: 592 / 2 = 296 sideways
        // and 480 - 10 = 470 up.
        Assert.Equal(new Vector2(592, 100), panel.Size);
        Near(new Vector2(296, 470) / 48, badge.ToWorld(Vector2.Zero));

        Screen.Resize(1280, 960); // wider than a phone: the canvas grows sideways
        Assert.Equal(new Vector2(1232, 100), panel.Size);
        Near(new Vector2(616, 470) / 48, badge.ToWorld(Vector2.Zero));

        panel.Active = false;
        panel.Height = 200;
        // Being inactive must not stop the panel from measuring itself. With the pivot in the
        // middle of its top edge, it reaches from -200 up to 0.
        Assert.Equal(new Rect(-616, -200, 1232, 200), panel.Rect);
    }

    [Fact]
    public void A_canvas_fills_what_its_camera_sees_in_units_of_its_own()
    {
        Screen.Resize(720, 1440);
        var camera = Scenes.Add(new Camera { Size = 5 });
        var canvas = Scenes.Add(new Canvas { Camera = camera, Reference = new(720, 720) });
        var corner = new Element { Anchor = Anchor.TopRight };
        canvas.Add(corner);
        Assert.Equal(new Vector2(720, 1440), canvas.Size);
        // Size 5 is half of the height in sight, and a window half as wide as high leaves 2.5
        // sideways.
        Near(new(2.5f, 5), corner.ToWorld(Vector2.Zero));

        camera.Position = new(10, 0, 0);
        Near(new(12.5f, 5), corner.ToWorld(Vector2.Zero));
        Near(Screen.Size, corner.ToScreen(Vector2.Zero));
        Near(Vector2.Zero, corner.FromScreen(Screen.Size));

        var rig = Scenes.Add(new SceneObject());
        camera.AttachTo(rig);
        rig.Y = 3;
        Near(new(12.5f, 8), corner.ToWorld(Vector2.Zero));
        // The camera goes down with the rig it is attached to, and the canvas must let go of it.
        rig.DestroyNow();
        Assert.Null(canvas.Camera);
        Near(Screen.Units / 96, corner.ToWorld(Vector2.Zero)); // above all cameras now, and as large as the window
    }

    [Fact]
    public void Writing_the_world_place_keeps_the_anchor()
    {
        var canvas = Scenes.Add(new Canvas());
        var item = new Element { Anchor = Anchor.Top, Size = new(10, 10) };
        canvas.Add(item);
        item.WorldPosition = new(1, 2, 0);
        Assert.Equal(Anchor.Top, item.Anchor);
        // World (1, 2) is (48, 96) in canvas units; the top anchor lies at 480, so the offset is
        // 96 - 480 = -384.
        Near(new Vector2(48, 96 - 480), item.Offset);
    }

    [Fact]
    public void An_element_keeps_its_place_in_the_world_whatever_canvas_it_moves_to()
    {
        var camera = Scenes.Add(new Camera { Size = 5, Position = new(3, 4, 0) });
        var item = new Element { Anchor = Anchor.TopRight, Size = new(100, 50), Offset = new(-60, -40), Rotation = 30, Scale = 0.8f };
        Scenes.Add(new Canvas { Camera = camera, With = { item } });
        var before = item.WorldBounds;
        item.AttachKeepingWorld(Scenes.Add(new Canvas()));
        Near(before.Min, item.WorldBounds.Min);
        Near(before.Max, item.WorldBounds.Max);
    }

    [Fact]
    public void Edges_and_size_describe_the_same_rectangle()
    {
        var parent = new Element { Size = new(400, 300) };
        var item = new Element { Anchor = Anchor.Fill, OffsetMin = new(10, 20), OffsetMax = new(-30, -40) };
        parent.Add(item);
        // 400 - 10 - 30 = 360 and 300 - 20 - 40 = 240. Setting the width afterwards must leave the
        // stretched height alone.
        Assert.Equal(new Vector2(360, 240), item.Size);
        item.Width = 100;
        Assert.Equal(new Vector2(100, 240), item.Size);
    }

    static void Near(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 1e-3f, $"expected {expected}, got {actual}");
}
