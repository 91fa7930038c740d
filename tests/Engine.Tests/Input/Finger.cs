using System.Numerics;

namespace Cellora.Engine.Tests;

/// <summary>Does what a player does: feeds the window's own calls, then lets a frame pass.</summary>
static class Finger
{
    public static void Click(Element element)
    {
        Down(element);
        Up();
    }

    public static void Down(Element element) => Down(MiddleOf(element));

    public static void Down(Vector2 point)
    {
        Input.Press(point);
        App.Step(1 / 60f);
    }

    /// <summary>In canvas units, right and up, in a number of frames.</summary>
    public static void Move(float x, float y, int frames = 1)
    {
        for (var i = 0; i < frames; i++)
            To(Input.Pointer + new Vector2(x, y) * Screen.Scale / frames);
    }

    public static void To(Element element) => To(MiddleOf(element));

    public static void To(Vector2 point)
    {
        Input.Move(point);
        App.Step(1 / 60f);
    }

    public static void Up()
    {
        Input.Release(Input.Pointer);
        App.Step(1 / 60f);
    }

    public static Vector2 MiddleOf(Element element) => element.ToScreen(element.Rect.Center);
}
