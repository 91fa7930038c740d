/*
 * Finds a drawing's size, stretchable middle and view from its root tag, without reading the
 * shapes inside. SpriteImage keeps size and middle; SvgReader.Read fits the view into the size.
 */
using System.Numerics;
using System.Xml;
using SkiaSharp;

namespace Cellora.Engine;

/// <summary>The first tag of a drawing. A layout needs only its size, long before anything is drawn.</summary>
readonly record struct SvgHead(Vector2 Size, Rect Middle, SKRect View)
{
    public static SvgHead Read(string svg)
    {
        using var xml = XmlReader.Create(new StringReader(svg));
        xml.MoveToContent();
        // Anything but four numbers leaves the view empty, so a missing or percent width then
        // comes to 0 and is refused below.
        var view = SvgValues.Numbers(xml.GetAttribute("viewBox")) is [var x, var y, var w, var h] ? SKRect.Create(x, y, w, h) : default;
        var size = new Vector2(Length(xml.GetAttribute("width"), view.Width), Length(xml.GetAttribute("height"), view.Height));
        if (size.X <= 0 || size.Y <= 0)
            throw new FormatException("<svg> has no size; give it a viewBox, or a width and a height that are not in percent");
        // At 100 by 60, a frame of 24 leaves a middle of 52 by 12 at (24, 24).
        var middle = SvgValues.Numbers(xml.GetAttribute("data-frame")) switch
        {
            [var all] => new(all, all, size.X - 2 * all, size.Y - 2 * all),
            [var left, var bottom, var right, var top] => new(left, bottom, size.X - left - right, size.Y - bottom - top),
            _ => new Rect(0, 0, size.X, size.Y),
        };
        // Without a view the size stands in, and SvgReader.Read scales by 1.
        return new(size, middle, view.IsEmpty ? SKRect.Create(size.X, size.Y) : view);
    }

    static float Length(string? text, float otherwise) => text is null || text.EndsWith('%') ? otherwise : SvgValues.Number(text);
}
