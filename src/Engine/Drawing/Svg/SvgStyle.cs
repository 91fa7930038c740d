/*
 * Carries paint settings down the tree of tags. SvgReader.Draw starts from the initial values,
 * calls With for each tag it enters and hands the result to the children; DrawShape reads it.
 */
using SkiaSharp;

namespace Cellora.Engine;

/// <summary>How a shape is painted; what a tag doesn't say, it has from the one around it.</summary>
sealed record SvgStyle
{
    public bool IsVisible { get; init; } = true;
    public string Fill { get; init; } = "black";
    public float FillOpacity { get; init; } = 1;
    public bool EvenOdd { get; init; }
    /// <summary>
    /// With "none", SvgReader.Prepare returns false and no outline is drawn.
    /// </summary>
    public string Stroke { get; init; } = "none";
    public float StrokeOpacity { get; init; } = 1;
    public float Width { get; init; } = 1;
    /// <summary>
    /// Empty for an unbroken line. DrawShape doubles an odd list: 5 3 2 runs as 5 3 2 5 3 2.
    /// </summary>
    public float[] Dashes { get; init; } = [];
    public SKStrokeCap Cap { get; init; }
    public SKStrokeJoin Join { get; init; }
    public float Miter { get; init; } = 4;

    /// <summary>
    /// Builds a new record, so siblings start from the same values. A property left out here would
    /// fall back to its initial value instead of the inherited one. Values replace and don't
    /// multiply: fill-opacity 0.5 inside 0.5 stays 0.5.
    /// </summary>
    public SvgStyle With(SvgTag tag, SKSize view) => new()
    {
        IsVisible = tag["visibility"] is { } visibility ? visibility == "visible" : IsVisible,
        Fill = tag["fill"] ?? Fill,
        FillOpacity = Number(tag["fill-opacity"], FillOpacity),
        EvenOdd = tag["fill-rule"] is { } rule ? rule == "evenodd" : EvenOdd,
        Stroke = tag["stroke"] ?? Stroke,
        StrokeOpacity = Number(tag["stroke-opacity"], StrokeOpacity),
        Width = tag["stroke-width"] is null ? Width : tag.Length("stroke-width", SvgShapes.Diagonal(view)),
        Dashes = tag["stroke-dasharray"] is { } dashes ? dashes == "none" ? [] : SvgValues.Numbers(dashes) : Dashes,
        Cap = tag["stroke-linecap"] switch
        {
            null => Cap,
            "round" => SKStrokeCap.Round,
            "square" => SKStrokeCap.Square,
            _ => SKStrokeCap.Butt,
        },
        Join = tag["stroke-linejoin"] switch
        {
            null => Join,
            "round" => SKStrokeJoin.Round,
            "bevel" => SKStrokeJoin.Bevel,
            _ => SKStrokeJoin.Miter,
        },
        Miter = Number(tag["stroke-miterlimit"], Miter),
    };

    static float Number(string? text, float otherwise) => text is null ? otherwise : SvgValues.Number(text);
}
