using System.Numerics;

namespace Cellora.Engine;

/// <summary>Finds what lies on top under a point of the screen: the reverse of the order in which things are drawn.</summary>
static class HitTest
{
    static readonly DrawList list = new(forPointer: true);

    public static Element? Top(Vector2 point)
    {
        list.Fill();
        Element? found = null;
        for (var i = list.Passes.Count - 1; i >= 0 && found is null; i--)
            found = Top(point, list.Passes[i]);
        list.Clear(); // or it would keep a closed screen until the pointer moves again
        return found;
    }

    public static bool Catches(Graphic graphic) =>
        graphic is Element { Visible: true } element && (element.CatchesPointer || PointerEvents.Handles<IPointerHandler>(element));

    /// <summary>Without a camera the point lies on a canvas above all of them.</summary>
    public static Vector2 ToWorld(Vector2 point, Camera? camera) =>
        camera?.ScreenToWorld(point) ?? (point - Screen.Size / 2) / Screen.Scale / Screen.UnitsPerWorld;

    public static void Reset() => list.Clear();

    static Element? Top(Vector2 point, DrawPass pass)
    {
        var world = ToWorld(point, pass.Camera);
        for (var i = list.Ranks.Length - 1; i >= 0; i--)
        {
            var entry = list[list.Ranks[i]];
            if (pass.Shows(entry, list.Ranks[i]) && entry.Graphic is Element element
                && element.Covers(world) && IsInside(entry.Clip, world))
                return element;
        }
        return null;
    }

    static bool IsInside(int clip, Vector2 world)
    {
        for (; clip != DrawList.NoClip; clip = list.Clips[clip].Outer)
            if (!list.Clips[clip].Element.Covers(world))
                return false;
        return true;
    }
}
