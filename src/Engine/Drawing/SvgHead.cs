using System.Globalization;
using System.Numerics;
using System.Xml;

namespace Cellora.Engine;

/// <summary>Reads the size of a drawing from its first tag: a layout needs only that, long before anything is drawn.</summary>
static class SvgHead
{
    public static (Vector2 Size, Rect Middle) Read(string svg)
    {
        using var reader = XmlReader.Create(new StringReader(svg), new() { DtdProcessing = DtdProcessing.Ignore });
        reader.MoveToContent();
        var box = Numbers(reader.GetAttribute("viewBox"));
        var size = new Vector2(
            Numbers(reader.GetAttribute("width")) is [var width, ..] ? width : box[2],
            Numbers(reader.GetAttribute("height")) is [var height, ..] ? height : box[3]);
        return (size, Numbers(reader.GetAttribute("data-frame")) switch
        {
            [var all] => new(all, all, size.X - 2 * all, size.Y - 2 * all),
            [var left, var bottom, var right, var top] => new(left, bottom, size.X - left - right, size.Y - bottom - top),
            _ => new(0, 0, size.X, size.Y),
        });
    }

    static float[] Numbers(string? text) => text is null || text.EndsWith('%') ? [] : Array.ConvertAll(
        text.Replace("px", "").Split([' ', ','], StringSplitOptions.RemoveEmptyEntries),
        static part => float.Parse(part, CultureInfo.InvariantCulture));
}
