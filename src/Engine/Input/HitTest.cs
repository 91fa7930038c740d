using System.Numerics;

namespace Cellora.Engine;

/// <summary>Finds what lies on top under a point of the screen: the reverse of the order in which things are drawn.</summary>
static class HitTest
{
    static readonly DrawList list = new(forPointer: true);

    public static Element? Top(Vector2 point)
    {
        list.Fill();
        var found = TopOfList(point);
        list.Clear(); // or it would keep a closed screen until the pointer moves again
        return found;
    }

    /// <summary>Whether anything that lies above all that this camera shows would get a press there.</summary>
    public static bool IsCovered(Camera camera, Vector2 point)
    {
        list.Fill();
        var above = list.Passes.SkipWhile(pass => pass.Camera != camera).Skip(1);
        var isCovered = above.Any(pass => Top(point, pass, isSeen: false) is not null);
        list.Clear();
        return isCovered;
    }

    /// <summary>
    /// Hands over each serious button that has nothing before the middle of its visible part. A lock without a curtain counts as
    /// nothing: the player goes on seeing the button.
    /// </summary>
    public static void FindSerious(Action<Button> found)
    {
        list.Fill();
        foreach (var rank in list.Ranks)
            if (list[rank] is { Graphic: Button { IsSerious: true } button, Clip: var clip } && Middle(button, clip) is { } point
                && PointerEvents.Handler<IPointerClick>(TopOfList(point, isSeen: true)) == button)
                found(button);
        list.Clear();
    }

    /// <summary>The text fields that a click could reach now, as they follow each other on the screen.</summary>
    public static List<TextField> FindFields()
    {
        List<TextField> fields = [];
        list.Fill();
        foreach (var rank in list.Ranks)
            if (list[rank] is { Graphic: TextField { Interactable: true } field, Clip: var clip } && Middle(field, clip) is { } point
                && PointerEvents.Handler<IPointerDown>(TopOfList(point)) == field)
                fields.Add(field);
        list.Clear();
        return fields;
    }

    /// <summary>Another canvas lies over its middle, such as an alert or a popup. A lock without a curtain counts as nothing.</summary>
    public static bool IsCovered(Element element)
    {
        list.Fill();
        var top = TopOfList(element.ToScreen(element.Rect.Center), isSeen: true);
        list.Clear();
        return top is not null && top.FindCanvas() != element.FindCanvas();
    }

    public static bool Catches(Graphic graphic) =>
        graphic is Element { Visible: true } element && (element.CatchesPointer || PointerEvents.Handles<IPointerHandler>(element));

    /// <summary>Without a camera the point lies on a canvas above all of them.</summary>
    public static Vector2 ToWorld(Vector2 point, Camera? camera) =>
        camera?.ScreenToWorld(point) ?? (point - Screen.Size / 2) / Screen.Scale / Screen.UnitsPerWorld;

    public static void Reset() => list.Clear();

    static Element? TopOfList(Vector2 point, bool isSeen = false)
    {
        Element? found = null;
        for (var i = list.Passes.Count - 1; i >= 0 && found is null; i--)
            found = Top(point, list.Passes[i], isSeen);
        return found;
    }

    /// <summary>On the screen, of what the clips around an element leave of it.</summary>
    static Vector2? Middle(Element element, int clip)
    {
        Rect? seen = element.Rect.Transform(element.World);
        for (; clip != DrawList.NoClip && seen is { } rest; clip = list.Clips[clip].Outer)
            seen = rest.Overlap(list.Clips[clip].Element.Rect.Transform(list.Clips[clip].Element.World));
        return seen is { } area ? element.ToScreen(element.FromWorld(area.Center)) : null;
    }

    static Element? Top(Vector2 point, DrawPass pass, bool isSeen)
    {
        var world = ToWorld(point, pass.Camera);
        for (var i = list.Ranks.Length - 1; i >= 0; i--)
        {
            var entry = list[list.Ranks[i]];
            if (pass.Shows(entry, list.Ranks[i]) && entry.Graphic is Element element
                && (element.Alpha > 0 || !isSeen) && element.Covers(world) && IsInside(entry.Clip, world))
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
