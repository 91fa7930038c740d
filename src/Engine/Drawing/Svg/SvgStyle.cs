using SkiaSharp;

namespace Cellora.Engine;

/// <summary>How a shape is painted; what a tag doesn't say, it has from the one around it.</summary>
sealed record SvgStyle
{
    public string Fill { get; init; } = "black";
    public float FillOpacity { get; init; } = 1;
    public bool EvenOdd { get; init; }
    public string Stroke { get; init; } = "none";
    public float StrokeOpacity { get; init; } = 1;
    public float Width { get; init; } = 1;
    public float[] Dashes { get; init; } = [];
    public SKStrokeCap Cap { get; init; }
    public SKStrokeJoin Join { get; init; }
    public float Miter { get; init; } = 4;

    public SvgStyle With(Func<string, string?> attribute) => new()
    {
        Fill = attribute("fill") ?? Fill,
        FillOpacity = Number(attribute("fill-opacity"), FillOpacity),
        EvenOdd = attribute("fill-rule") is { } rule ? rule == "evenodd" : EvenOdd,
        Stroke = attribute("stroke") ?? Stroke,
        StrokeOpacity = Number(attribute("stroke-opacity"), StrokeOpacity),
        Width = Number(attribute("stroke-width"), Width),
        Dashes = attribute("stroke-dasharray") is { } dashes ? dashes == "none" ? [] : SvgValues.Numbers(dashes) : Dashes,
        Cap = attribute("stroke-linecap") switch
        {
            null => Cap,
            "round" => SKStrokeCap.Round,
            "square" => SKStrokeCap.Square,
            _ => SKStrokeCap.Butt,
        },
        Join = attribute("stroke-linejoin") switch
        {
            null => Join,
            "round" => SKStrokeJoin.Round,
            "bevel" => SKStrokeJoin.Bevel,
            _ => SKStrokeJoin.Miter,
        },
        Miter = Number(attribute("stroke-miterlimit"), Miter),
    };

    static float Number(string? text, float otherwise) => text is null ? otherwise : SvgValues.Number(text);
}
