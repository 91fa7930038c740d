/*
 * Finds the colours of a button from its look, its state and whether it lies on cream. Looks with
 * a raised face have a table each, which States builds and Of indexes by the state. Bare, Flat and
 * disabled buttons get a plain face with its text instead, made by the helper Flat on each call.
 */
namespace Cellora;

/// <summary>How a button is painted: its face, the light edge on top of it, the side that it stands on, and its text.</summary>
readonly record struct ButtonColors(Color Face, Color Edge, Color Side, Color Text)
{
    static readonly ButtonColors[] petrol =
        States(new(Palette.Lagoon, Palette.Tide, Palette.Abyss, Palette.Cream), Color.Hex("#296C7C"), Color.Hex("#1C5663"));

    static readonly ButtonColors[] amber =
        States(new(Palette.Amber, Palette.Honey, Palette.Rust, Palette.Slate), Color.Hex("#FABB47"), Color.Hex("#E79C18"));

    static readonly ButtonColors[] coral =
        States(new(Palette.Coral, Palette.CoralLight, Palette.CoralDark, Color.White), Color.Hex("#D0462E"), Color.Hex("#B53620"));

    static readonly ButtonColors[] quiet =
        States(new(Palette.Linen, Palette.Sand, Palette.Clay, Palette.Slate), Color.Hex("#F5EBD5"), Palette.Sand);

    static readonly ButtonColors[] cream =
        States(new(Palette.Cream, Color.White, Palette.Clay, Palette.Slate), Color.Hex("#FFFAEF"), Palette.Linen);

    /// <summary>
    /// The first arm that fits wins, so their order counts. The tables hold three entries, normal,
    /// hovered and pressed, which is why the disabled arms stand before those that index them. A
    /// disabled Amber on cream thus gets IdleOnCream, while a disabled Bare has already left by the
    /// first arm and only has its text faded.
    /// </summary>
    public static ButtonColors Of(ButtonLook look, ControlState state, bool isOnCream) => (look, state) switch
    {
        (ButtonLook.Bare, _) => Bare(state, isOnCream ? Palette.Slate : Palette.Mist),
        // A veil, since a solid colour is lost at the height where the table has the same.
        (ButtonLook.Flat, _) when !isOnCream => Flat(Palette.Tide.Fade(0.4f), Palette.IdleText),
        (ButtonLook.Flat, _) => Flat(Palette.DeepWater, Palette.IdleText),
        (_, ControlState.Disabled) when isOnCream => Flat(Palette.IdleOnCream, Palette.IdleTextOnCream),
        (_, ControlState.Disabled) => Flat(Palette.Idle, Palette.IdleText),
        (ButtonLook.Amber, _) => amber[(int)state],
        (ButtonLook.Coral, _) => coral[(int)state],
        (ButtonLook.Quiet, _) => quiet[(int)state],
        (ButtonLook.QuietLoss, _) => quiet[(int)state] with { Text = Palette.CoralText },
        (ButtonLook.Cream, _) => cream[(int)state],
        _ => petrol[(int)state],
    };

    /// <summary>
    /// Hovered and pressed share one veil, a tenth of the text's own colour, so it suits both
    /// grounds.
    /// </summary>
    static ButtonColors Bare(ControlState state, Color text) => state switch
    {
        ControlState.Normal => Flat(Color.Clear, text),
        ControlState.Disabled => Flat(Color.Clear, text.Fade(0.5f)),
        _ => Flat(text.Fade(0.1f), text),
    };

    /// <summary>
    /// A clear edge makes HexButton paint the face over the whole shape, and HexShape skips the
    /// clear side.
    /// </summary>
    static ButtonColors Flat(Color face, Color text) => new(face, Color.Clear, Color.Clear, text);

    /// <summary>In the order of <see cref="ControlState"/>.</summary>
    static ButtonColors[] States(ButtonColors normal, Color hovered, Color pressed) =>
        [normal, normal with { Face = hovered }, normal with { Face = pressed, Edge = Color.Clear }];
}
