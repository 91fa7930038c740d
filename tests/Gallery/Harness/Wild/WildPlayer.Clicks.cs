/*
 * Picks what the wild player presses and types from what the screen offers at that moment.
 * ChooseClick takes the elements from Pressable, groups them by KindOf, lets Favourite draw a kind
 * by its Appeal, and clicks one element of it. Each such click is counted in tried by screen and
 * kind, which makes that kind less tempting there unless his errand asks for it. ChooseText can
 * only offer a sync code that ReadSyncCode has seen before.
 */
using System.Numerics;
using static Cellora.Gallery.WildEvent;

namespace Cellora.Gallery;

// What he presses, and what he writes.
partial class WildPlayer
{
    const int Looks = 5;

    static readonly string[] texts =
    [
        "Bees", "Mia", "hello\n", "Good game!\n", "\n", " ", "7", "1990", "-1", "<b>x</b><sprite=99>", "{0}%s\\\"'",
        "벌집 🐝 نحل\n", "Invalid authentication credentials\n", new('W', 300),
    ];

    readonly DrawList drawn = new(forPointer: true);
    readonly Dictionary<(string Screen, string Name), int> tried = [];
    string? syncCode;

    /// <summary>Something that can be pressed; or he waits a moment, while nothing can.</summary>
    WildEvent ChooseClick()
    {
        var screen = WildWatch.ScreenOnTop;
        var kinds = Pressable().GroupBy(KindOf).ToList();
        for (var look = 0; look < Looks && kinds.Count > 0; look++)
        {
            // The kind is drawn by its appeal, the element within it by even chance, so a long
            // list of levels weighs no more than one button.
            var kind = Favourite(kinds, kind => Appeal(screen, kind.Key));
            var element = Any([.. kind]);
            var point = Sight.PointOf(element);
            // Something else may cover the point and would take the click. This look is then
            // spent, and nothing counts as tried.
            if (!IsWithin(HitTest.Top(point), element))
                continue;
            tried[(screen, kind.Key)] = tried.GetValueOrDefault((screen, kind.Key)) + 1;
            return new Click(point, NameOf(element), OneIn(10) ? 2 : 1);
        }
        return isFrantic ? ClickAt(AnyPlace()) : new Idle { Rest = 0.6f };
    }

    static Click ClickAt(Vector2 point) => new(point, HitTest.Top(point) is { } top ? NameOf(top) : "");

    /// <summary>From the front, down to the first curtain.</summary>
    List<Element> Pressable()
    {
        var found = new List<Element>();
        drawn.Fill();
        for (var i = drawn.Ranks.Length - 1; i >= 0; i--)
        {
            if (drawn[drawn.Ranks[i]].Graphic is not Element element)
                continue;
            if (element is not Control { Interactable: false } && Screen.SafeArea.Contains(Sight.PointOf(element))
                && (PointerEvents.Handles<IPointerClick>(element) || PointerEvents.Handles<IPointerDown>(element)))
                found.Add(element);
            // The curtain itself may be what was found. One with nothing to press on it or before
            // it does not end the search.
            if (found.Count > 0 && IsCurtain(element))
                break;
        }
        return found;
    }

    /// <summary>The way back stays tempting, or he would never leave a screen that has nothing for his errand.</summary>
    double Appeal(string screen, string kind) => errand.Likes.Contains(kind) ? 12
        : errand != Errand.None && kind is ("back" or "close") ? 1
        : 1 / (1.0 + tried.GetValueOrDefault((screen, kind)));

    /// <summary>
    /// Draws a choice with a chance in proportion to its appeal. With appeals 12, 1 and 0.5 and a
    /// draw of 0.9, left starts at 12.15, falls to 0.15, then to -0.85, so the second is taken. The
    /// last one stands in if rounding leaves a rest.
    /// </summary>
    T Favourite<T>(List<T> choices, Func<T, double> appeal)
    {
        var left = luck.NextDouble() * choices.Sum(appeal);
        return choices.Find(choice => (left -= appeal(choice)) <= 0) ?? choices[^1];
    }

    /// <summary>
    /// One time in four any text will do, even where a certain one is wanted. DELETE goes only into
    /// an empty field, so that it is not appended to other text.
    /// </summary>
    Write ChooseText() => new(
        OneIn(4) ? Any(texts)
        : WildWatch.ScreenOnTop == "Alert" && syncCode is not null ? syncCode + "\n"
        : WildWatch.ScreenOnTop == "AccountDeletion" && TextField.Current is { Text: "" } ? "DELETE"
        : Any(texts));

    /// <summary>He writes it down, as he is told to, for his other computer.</summary>
    void ReadSyncCode()
    {
        if (Alerts.IsOpen && Sight.Texts.FirstOrDefault(static text => text.Contains("Write it down")) is { } text)
            syncCode = text.Split(' ')[0];
    }

    static bool IsCurtain(Element element) =>
        Vector2.Abs(element.ToScreen(element.Rect.Max) - element.ToScreen(element.Rect.Min)) is var size
        && size.X >= Screen.Width - 1 && size.Y >= Screen.Height - 1;

    /// <summary>
    /// A hit may land on a part of the element, such as a button's label, so this climbs the
    /// parents until it meets the element or runs out.
    /// </summary>
    static bool IsWithin(SceneObject? item, Element element) =>
        item is not null && (item == element || IsWithin(item.Parent, element));

    /// <summary>Fifty levels are one kind of thing to try, not fifty.</summary>
    static string KindOf(Element element) => string.Concat(NameOf(element).Where(static letter => !char.IsDigit(letter)));

    /// <summary>
    /// Only the first active label counts: if it is empty, the element's own name is used, whatever
    /// labels follow.
    /// </summary>
    static string NameOf(Element element) =>
        element is not TextField && !IsCurtain(element)
        && element.FindAllBelow<Label>(inactive: false) is [{ Text: not "" } label, ..]
            ? label.Text
            : element.Name;
}
