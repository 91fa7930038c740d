/*
 * Supplies the tint for a control's state, which ButtonGraphics multiplies with each part's own
 * colour, so white changes nothing.
 */
namespace Cellora;

/// <summary>What a button's own colours are multiplied with in each of its states.</summary>
sealed record ColorBlock
{
    public Color Normal { get; init; } = Color.White;
    public Color Highlighted { get; init; } = Color.Hex("#F5F5F5");
    public Color Pressed { get; init; } = Color.Hex("#C8C8C8");
    public Color Selected { get; init; } = Color.Hex("#F5F5F5");
    public Color Disabled { get; init; } = Color.Hex("#C8C8C880");
    public float FadeDuration { get; init; } = 0.1f;

    /// <summary>
    /// The order sets the priority: a selected button still shows Pressed while held, but hovering
    /// over it gives Selected, not Highlighted.
    /// </summary>
    public Color Of(Control control) => control.State switch
    {
        ControlState.Disabled => Disabled,
        ControlState.Pressed => Pressed,
        _ when control.IsSelected => Selected,
        ControlState.Hovered => Highlighted,
        _ => Normal,
    };
}
