namespace Cellora.Engine.Tests;

/// <summary>Draws into memory: a world of 20 × 13⅓ units seen by one camera, on a screen of 100 × 150 pixels.</summary>
public abstract class DrawingTest : EngineTest
{
    protected static readonly Color Red = new(1, 0, 0);
    protected static readonly Color Green = new(0, 1, 0);
    protected static readonly Color Blue = new(0, 0, 1);

    protected DrawingTest()
    {
        Screen.Resize(100, 150);
        Sprites.AddSvg("square", "<svg xmlns='http://www.w3.org/2000/svg' width='96' height='96'><rect width='96' height='96' fill='#fff'/></svg>");
        Scenes.Add(new Camera { Name = "main", Background = Color.Black });
    }

    protected static Sprite Square(Color color, float x = 0, float y = 0, float z = 0, int order = 0) =>
        new("square") { Color = color, Position = new(x, y, z), Order = order };

    /// <summary>The colour in the middle of the screen, or this many pixels from it.</summary>
    protected static Color See(int right = 0, int up = 0)
    {
        using var photo = Photo.Take();
        return photo[50 + right, 75 + up];
    }
}
