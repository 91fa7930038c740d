namespace Cellora.Engine;

/// <summary>The colours of an alert. The game may hand in its own; lengths and shapes stay.</summary>
public sealed record AlertStyle
{
    /// <summary>Over everything behind the alert.</summary>
    public Color Shade { get; init; } = Color.Hex("#071A24BD");
    public Color Panel { get; init; } = Color.Hex("#FBF3E2");
    public Color PanelSide { get; init; } = Color.Hex("#B9A479");
    public Color Field { get; init; } = Color.Hex("#EFE3C9");
    public Color Text { get; init; } = Color.Hex("#1A2B33");

    /// <summary>Stands in an empty field.</summary>
    public Color Hint { get; init; } = Color.Hex("#6A5840");

    /// <summary>The first button: the one next step.</summary>
    public AlertButtonStyle First { get; init; } = new("#F5AE2E", "#FABB47", "#E79C18", "#FFCB66", "#B0690C", "#1A2B33");
    public AlertButtonStyle Other { get; init; } = new("#226270", "#296C7C", "#1C5663", "#32798A", "#0A2933", "#FBF3E2");
}
