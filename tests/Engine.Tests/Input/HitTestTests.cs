/*
 * Checks HitTest.Top against the drawn picture: at random points of random screens, the block
 * whose colour shows must be the block that the hit test returns. Fill rebuilds the scene, and
 * AddParts nests the elements and collects the blocks in a list. A block's place in that list
 * becomes its green value, so a pixel leads straight back to its block.
 */
using System.Numerics;

namespace Cellora.Engine.Tests;

/// <summary>Random screens: several cameras, canvases inside canvases, turned and clipped parts, all with orders of their own.</summary>
public class HitTestTests : EngineTest
{
    const int Screens = 60;
    const int Points = 20;

    /// <summary>
    /// A fixed seed repeats the same screens and points, so a failure can be run again.
    /// </summary>
    readonly Random random = new(7);
    readonly List<Block> blocks = [];

    [Fact]
    public void The_pointer_finds_what_the_eye_sees_on_top()
    {
        Templates.Add("screen", static () => new SceneObject());
        Screen.Resize(320, 480);
        var found = 0;
        for (var i = 0; i < Screens; i++)
        {
            Fill();
            using var photo = Photo.Take();
            for (var point = 0; point < Points; point++)
            {
                // The upper bounds are exclusive: x stays in 1 to 318 and y in 1 to 478, so IsEdge
                // can read all four neighbours.
                var (x, y) = (random.Next(1, 319), random.Next(1, 479));
                if (IsEdge(photo, x, y))
                    continue;
                // Green 3/255 gives 3 - 1 = 2, so blocks[2]; green 0 gives -1, which means no
                // block.
                var seen = (int)MathF.Round(photo[x, y].G * 255) - 1;
                Assert.Equal(seen < 0 ? null : blocks[seen], HitTest.Top(new(x + 0.5f, y + 0.5f)));
                found += seen < 0 ? 0 : 1;
            }
        }
        // Guards against a run that passes because the points met nearly nothing but background.
        Assert.True(found > Screens);
    }

    void Fill()
    {
        Scenes.Open("screen");
        blocks.Clear();
        Camera?[] cameras = [null, Scenes.Add(new Camera { Depth = random.Next(-1, 2) }), Scenes.Add(new Camera())];
        for (var i = 0; i < 4; i++)
            AddParts(Scenes.Add(new Canvas { Camera = cameras[random.Next(3)], Order = random.Next(3), Z = random.Next(3) }), 3);
        // At most 4 * (2 + 4 + 8 + 16) = 120 blocks exist, so the green values stay distinct.
        for (var i = 0; i < blocks.Count; i++)
            blocks[i].Color = new(0, (i + 1) / 255f, 0.5f); // tells which one it is
    }

    void AddParts(Element parent, int depth)
    {
        for (var i = random.Next(1, 3); i > 0; i--)
        {
            Element part = random.Next(5) == 0 ? new Canvas { Anchor = Anchor.Fill } : NewBlock();
            part.Offset = new(random.Next(-200, 200), random.Next(-200, 200));
            part.Clips = random.Next(4) == 0;
            part.Order = Math.Max(random.Next(-12, 4), 0);
            parent.Add(part);
            if (depth > 0)
                AddParts(part, depth - 1);
        }
    }

    Block NewBlock()
    {
        var block = new Block { Size = new(random.Next(100, 500), random.Next(100, 500)), Rotation = random.Next(3) * 20, CatchesPointer = true };
        blocks.Add(block);
        return block;
    }

    static bool IsEdge(Photo photo, int x, int y)
    {
        var color = photo[x, y];
        return photo[x - 1, y] != color || photo[x + 1, y] != color || photo[x, y - 1] != color || photo[x, y + 1] != color;
    }

    sealed class Block : Element
    {
        protected internal override void Draw(Painter painter) =>
            painter.Canvas.DrawRect(new(Rect.Left, Rect.Bottom, Rect.Right, Rect.Top), painter.Fill(Color));
    }
}
