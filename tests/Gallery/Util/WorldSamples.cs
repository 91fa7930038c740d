/*
 * Shows meshes in the world: coloured planes, outlines around blocks, anchors, a scroll view and a
 * camera's picture. Each sample first adds the main camera and then its shapes, mostly by way of
 * Add, Square and Carrying. Carrying puts components on a mesh and returns the same mesh, so that
 * calls can be chained.
 */
using System.Numerics;
using SkiaSharp;
using Toolkit = Cellora.JxCommon.JxTool;

namespace Cellora.Gallery;

static class WorldSamples
{
    [Sample]
    static void PlaneMeshes()
    {
        AddCamera();
        Color[] corners = [Palette.Coral, Palette.Honey, Palette.Tide, Palette.Cream];
        Add(new PlaneMeshObject { scale = new(4, 2), colors = corners }, 0, 4);
        Add(new PlaneRoundSpotObject { outerRadius = 2.5f, innerColor = Palette.Honey, outerColor = Palette.Honey.Fade(0) }, -3, -3);
        Add(new PlaneRoundSpotObject { innerRadius = 1.5f, outerRadius = 2.5f, outerColor = Palette.Tide }, 3, -3);
    }

    [Sample]
    static void BlockOutlines()
    {
        AddCamera();
        // Eight blocks form a ring around the hole at 1,1; 3,3 touches the ring only at a corner,
        // and 4,0 stands alone. So the outline has to cope with a hole, a corner and separate
        // parts.
        Point[] blocks =
            [new(0, 0), new(1, 0), new(2, 0), new(0, 1), new(2, 1), new(0, 2), new(1, 2), new(2, 2), new(3, 3), new(4, 0)];
        foreach (var block in blocks)
            Add(Square(0.8f, Palette.Tide), 2 * block.X - 4, 2 * block.Y - 3);
        // Blocks lie 2 units apart, as the second argument says, and the outline is moved by -4,
        // -3 like the squares: block 4,0 is drawn at 4, -3.
        var outline = Scenes.Add(Toolkit.CreateBoundMeshFromBlocks(blocks, 2, 0.4f, 0.15f, 1, LineOffset.Centered, LineOffset.Outer)!);
        (outline.Position, outline.Color) = (new(-4, -3, 0), Palette.Honey);
        Scenes.Add(Toolkit.CreateBoundMeshFromRect(new(-6, -5, 12, 10), 0.2f, 0.8f, 1)!).Color = Palette.Cream;
    }

    [Sample]
    static void AspectAnchors()
    {
        var camera = AddCamera();
        camera.Size = 10;
        // A portrait screen shows less of the width, so the outer meshes start 5.5 from the middle
        // instead of 14.
        var x = Screen.IsPortrait ? 5.5f : 14;
        Scenes.Add(new Mesh { X = -x }).Carrying(Square(1, Palette.Coral), new GUIAnchor2 { anchor = new(left: true) });
        Scenes.Add(new Mesh { X = x }).Carrying(Square(1, Palette.Honey), new GUIAnchor2 { anchor = new(right: true) });
        Scenes.Add(new Mesh()).Carrying(Square(2, Palette.Tide), new GUIAnchor2 { scale = GUIAnchor2.eScaleType.HORIZON });
    }

    /// <summary>Five pages, five units apart.</summary>
    [Sample]
    static void WorldScrollView()
    {
        AddCamera();
        Color[] colors = [Palette.Coral, Palette.Honey, Palette.Tide, Palette.Cream, Palette.HardLight];
        var root = new SceneObject("pages");
        foreach (var (index, color) in colors.Index())
            root.Add(new Mesh { X = 5 * index }.Carrying(Square(2, color)));
        // The items are read from the root's children, so the five pages must have been added by
        // now.
        Scenes.Add(new SceneObject("view")
        {
            root,
            new BoxCollider { Size = new(40, 12, 1) },
            new UtilityScrollView { itemRoot = root, items = [.. root.Children], margin = 0.5f },
        });
    }

    /// <summary>Two shapes, and below them their picture, repeated.</summary>
    [Sample]
    static void CameraPicture(SteppedGame game)
    {
        AddCamera();
        Add(new PlaneRoundSpotObject { outerRadius = 2, outerColor = Palette.Coral }, 0, 5);
        Add(Square(0.6f, Palette.Honey), 2, 7);
        var photographer = new RenderTextureCamera();
        Scenes.Add(new Camera { Y = 5, Size = 3, Background = Palette.Lagoon }).Add(photographer);
        // One step of the game lets the second camera see the shapes before its picture is asked
        // for.
        game.Step();
        using SKBitmap picture = photographer.BuildTexture2D()!;
        // A uv width of 2 puts the picture there twice, side by side, and as the plane is twice as
        // wide as high, each copy fills a square.
        Add(new PlaneMeshObject { scale = new(5, 2.5f), uv = new(0, 0, 2, 1) }, 0, -3).SetTexture(picture);
    }

    static Camera AddCamera() => Scenes.Add(new Camera { Z = -10, Tag = Camera.MainTag, Background = Palette.NightMiddle });

    static PlaneMeshObject Square(float half, Color color) =>
        new() { scale = new Vector2(half), colors = [color, color, color, color] };

    static Mesh Add(Component shape, float x, float y) => Scenes.Add(new Mesh { X = x, Y = y }).Carrying(shape);

    static Mesh Carrying(this Mesh mesh, params Component[] components)
    {
        Array.ForEach(components, mesh.Add);
        return mesh;
    }
}
