using System.Numerics;

namespace Cellora.Gallery;

/// <summary>
/// What a player sees on the screen, and where he would click. A target is the whole text of a label or text field, or else the
/// name of an element or of its picture. Line breaks count as spaces, and tags don't count.
/// </summary>
public static class Sight
{
    const float Faintest = 0.05f;

    /// <summary>All texts in view, in the order of drawing; also those that a popup has dimmed.</summary>
    public static IReadOnlyList<string> Texts =>
        [.. InView().Select(static seen => TextOf(seen.Element)).Where(static text => text != "")];

    /// <summary>Whether any text in view contains these words.</summary>
    public static bool Shows(string words) => Texts.Any(text => text.Contains(Plain(words), StringComparison.Ordinal));

    /// <summary>
    /// Where a click reaches the target, in pixels; nothing while it is out of view, something lies over it, or a click there would
    /// count as a slip.
    /// </summary>
    /// <param name="index">Which one, where several can be reached: counted from the top, then from the left.</param>
    public static Vector2? Reach(string target, int index = 0) => Find(target)
        .Where(static seen => CoverOf(seen) is null && !SlipGuard.IsSlip(seen.Element, seen.Area.Center))
        .Select(static seen => (Vector2?)seen.Area.Center)
        .DistinctBy(static point => (MathF.Round(point!.Value.X), MathF.Round(point.Value.Y)))
        .OrderBy(static point => (-MathF.Round(point!.Value.Y), point.Value.X))
        .ElementAtOrDefault(index);

    /// <summary>Where the target is seen, covered or not.</summary>
    public static Vector2 PointOf(string target) =>
        Find(target) is [.., var front] ? front.Area.Center : throw new InvalidOperationException(WhyNot(target));

    public static Vector2 PointOf(Element element) => element.ToScreen(element.Rect.Center);

    /// <summary>For the message of whoever looked in vain.</summary>
    public static string WhyNot(string target) => Find(target) switch
    {
        [] => $"'{target}' is not in view. {Describe()}",
        [.., var front] when CoverOf(front) is { } cover => $"'{target}' lies under {cover} in {cover.Parent}. {Describe()}",
        var all => $"'{target}' is in view only {all.Count} times.",
    };

    public static string Describe()
    {
        var controls = Scenes.FindAll<Control>().Select(static control => control.Name).Distinct();
        return $"Texts in view: {string.Join(" | ", Texts)}. Controls: {string.Join(" | ", controls)}.";
    }

    static List<Seen> Find(string target)
    {
        var (all, text) = (InView(), Plain(target));
        return all.FindAll(seen => TextOf(seen.Element) == text) is [_, ..] byText ? byText
            : all.FindAll(seen => seen.Element.Name == target || (seen.Element as Image)?.Picture == target);
    }

    static List<Seen> InView()
    {
        var list = new DrawList();
        list.Fill();
        var inView = new List<Seen>();
        foreach (var rank in list.Ranks)
        {
            var entry = list[rank];
            if (entry.Graphic is Element element && entry.Opacity * element.Alpha > Faintest
                && AreaOf(element, entry.Clip, list) is { } area)
                inView.Add(new(element, area));
        }
        return inView;
    }

    /// <summary>What the window and the clips around an element leave of it.</summary>
    static Rect? AreaOf(Element element, int clip, DrawList list)
    {
        var area = OnScreen(element, element is Label ? element.Bounds : element.Rect).Overlap(Screen.SafeArea);
        for (; clip != DrawList.NoClip && area is { } rest; clip = list.Clips[clip].Outer)
            area = rest.Overlap(OnScreen(list.Clips[clip].Element, list.Clips[clip].Element.Rect));
        return area;
    }

    static Rect OnScreen(Element element, Rect local) => Rect.Between(element.ToScreen(local.Min), element.ToScreen(local.Max));

    /// <summary>
    /// What takes a click that was meant for the element: anything outside the button or panel that it belongs to.
    /// </summary>
    static Element? CoverOf(Seen seen)
    {
        var top = HitTest.Top(seen.Area.Center);
        var owner = Upwards(seen.Element).OfType<Element>().FirstOrDefault(HitTest.Catches) ?? seen.Element.Parent;
        return Upwards(top).Contains(owner) ? null : top;
    }

    static IEnumerable<SceneObject> Upwards(SceneObject? from)
    {
        for (; from is not null; from = from.Parent)
            yield return from;
    }

    static string TextOf(Element element) => Plain(element switch
    {
        Label { Markup: true } label => Tags.Read(label.Text, label.Icons).Text,
        Label label => label.Text,
        TextField field => field.Text.Length > 0 ? field.Text : field.Placeholder,
        _ => "",
    });

    static string Plain(string text) =>
        string.Join(' ', text.Split([' ', '\n', '\r', '\t', '\uFFFC'], StringSplitOptions.RemoveEmptyEntries));

    readonly record struct Seen(Element Element, Rect Area);
}
