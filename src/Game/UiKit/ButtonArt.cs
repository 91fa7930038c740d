using System.Globalization;

namespace Cellora;

/// <summary>Draws the bodies of buttons: pictures for each look, state and height, whose middle stretches to the width.</summary>
static class ButtonArt
{
    /// <summary>How far the solid edge reaches below the face.</summary>
    public const float SideDepth = 6;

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

    /// <summary>The name of the picture of a face; a regular hexagon is as wide as it has to be and never stretched.</summary>
    public static string Face(ButtonLook look, ControlState state, float height, bool isRegular)
    {
        var (face, edge) = FaceColors(look, state);
        return Find($"{look}_{state}", height, isRegular, edge is { } light ? [(light, 0, 0), (face, Edge / 2, Edge)] : [(face, 0, 0)]);
    }

    /// <summary>The name of the picture of what the face stands on and sinks into.</summary>
    public static string Side(ButtonLook look, float height, bool isRegular) =>
        Find($"{look}_Side", height, isRegular, [(SideColor(look), 0, 0)]);

    static string Find(string kind, float height, bool isRegular, (Color Color, float Down, float Smaller)[] layers)
    {
        var name = string.Create(CultureInfo.InvariantCulture, $"button_{kind}_{height}{(isRegular ? "_hex" : "")}");
        if (drawn.Add(name))
            Sprites.AddSvg(name, Draw(height, isRegular, layers));
        return name;
    }

    static string Draw(float height, bool isRegular, (Color Color, float Down, float Smaller)[] layers)
    {
        var cap = height * 0.45f; // holds the point and its rounded corners
        var width = isRegular ? height * HexOutline.Regular : 2 * cap + Middle;
        var radius = isRegular ? 0.13f * width : 0.17f * height;
        var paths = layers.Select(layer => string.Create(CultureInfo.InvariantCulture,
            $"""<path d="{HexOutline.Path(new(width / 2, height / 2 + layer.Down), width - 2 * layer.Smaller, height - layer.Smaller, radius)}" fill="{layer.Color}"/>"""));
        return string.Create(CultureInfo.InvariantCulture,
            $"""<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}" viewBox="0 0 {width} {height}" data-frame="{cap} 0 {cap} 0">{string.Concat(paths)}</svg>""");
    }

    static Color SideColor(ButtonLook look) => look switch
    {
        ButtonLook.Amber => Palette.Rust,
        ButtonLook.Coral => Palette.CoralDark,
        _ => Color.Hex("#0A2933"),
    };

    static (Color Face, Color? Edge) FaceColors(ButtonLook look, ControlState state) => (look, state) switch
    {
        (_, ControlState.Disabled) => (Color.Hex("#1F515D"), null),
        (ButtonLook.Amber, ControlState.Hovered) => (Color.Hex("#FABB47"), Palette.Honey),
        (ButtonLook.Amber, ControlState.Pressed) => (Color.Hex("#E79C18"), null),
        (ButtonLook.Amber, _) => (Palette.Amber, Palette.Honey),
        (ButtonLook.Coral, ControlState.Hovered) => (Color.Hex("#D0462E"), Palette.CoralLight),
        (ButtonLook.Coral, ControlState.Pressed) => (Color.Hex("#B53620"), null),
        (ButtonLook.Coral, _) => (Palette.Coral, Palette.CoralLight),
        (_, ControlState.Hovered) => (Color.Hex("#296C7C"), Palette.Tide),
        (_, ControlState.Pressed) => (Color.Hex("#1C5663"), null),
        _ => (Palette.Lagoon, Palette.Tide),
    };
}
