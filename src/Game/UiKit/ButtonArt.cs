using System.Globalization;

namespace Cellora;

/// <summary>Draws the bodies of buttons: one picture for each look, state and height, whose middle stretches to the width.</summary>
static class ButtonArt
{
    /// <summary>The solid edge below the face.</summary>
    public const float Side = 6;

    const float PressedDepth = 4;
    const float FlatDepth = 3;
    const float Edge = 2.5f;
    const float Middle = 8;

    static readonly HashSet<string> drawn = [];

    static ButtonArt() => App.Resetting += drawn.Clear;

    /// <summary>How far face and label sink in a state.</summary>
    public static float Depth(ControlState state) => state switch
    {
        ControlState.Pressed => PressedDepth,
        ControlState.Disabled => FlatDepth,
        _ => 0,
    };

    /// <summary>The name of the picture; a regular hexagon is as wide as it has to be and never stretched.</summary>
    public static string Find(ButtonLook look, ControlState state, float height, bool isRegular)
    {
        var name = string.Create(CultureInfo.InvariantCulture, $"button_{look}_{state}_{height}{(isRegular ? "_hex" : "")}");
        if (drawn.Add(name))
            Sprites.AddSvg(name, Draw(look, state, height, isRegular));
        return name;
    }

    static string Draw(ButtonLook look, ControlState state, float height, bool isRegular)
    {
        var cap = height * 0.45f; // holds the point and its rounded corners
        var width = isRegular ? height * HexOutline.Regular : 2 * cap + Middle;
        var radius = isRegular ? 0.13f * width : 0.17f * height;
        var (face, edge, side) = Colors(look, state);
        var depth = Depth(state);

        string Layer(string color, float down, float smaller = 0) => string.Create(CultureInfo.InvariantCulture,
            $"""<path d="{HexOutline.Path(new(width / 2, height / 2 + down), width - 2 * smaller, height - smaller, radius)}" fill="{color}"/>""");

        var layers = state switch
        {
            ControlState.Disabled => Layer(face, depth),
            ControlState.Pressed => Layer(side, Side) + Layer(face, depth),
            _ => Layer(side, Side) + Layer(edge, 0) + Layer(face, Edge / 2, Edge),
        };
        return string.Create(CultureInfo.InvariantCulture,
            $"""<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height + Side}" viewBox="0 0 {width} {height + Side}" data-frame="{cap} 0 {cap} 0">{layers}</svg>""");
    }

    static (string Face, string Edge, string Side) Colors(ButtonLook look, ControlState state) => (look, state) switch
    {
        (_, ControlState.Disabled) => ("#1F515D", "", ""),
        (ButtonLook.Amber, ControlState.Hovered) => ("#FABB47", "#FFCB66", "#B0690C"),
        (ButtonLook.Amber, ControlState.Pressed) => ("#E79C18", "", "#B0690C"),
        (ButtonLook.Amber, _) => ("#F5AE2E", "#FFCB66", "#B0690C"),
        (ButtonLook.Coral, ControlState.Hovered) => ("#D0462E", "#E9684E", "#7F2214"),
        (ButtonLook.Coral, ControlState.Pressed) => ("#B53620", "", "#7F2214"),
        (ButtonLook.Coral, _) => ("#CB3F27", "#E9684E", "#7F2214"),
        (_, ControlState.Hovered) => ("#296C7C", "#32798A", "#0A2933"),
        (_, ControlState.Pressed) => ("#1C5663", "", "#0A2933"),
        _ => ("#226270", "#32798A", "#0A2933"),
    };
}
