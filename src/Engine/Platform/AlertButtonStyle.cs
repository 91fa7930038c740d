namespace Cellora.Engine;

/// <summary>A button's face in its three states, the light edge above, the side below and the label.</summary>
public sealed record AlertButtonStyle(Color Face, Color Hovered, Color Pressed, Color Edge, Color Side, Color Text)
{
    public AlertButtonStyle(string face, string hovered, string pressed, string edge, string side, string text)
        : this(Color.Hex(face), Color.Hex(hovered), Color.Hex(pressed), Color.Hex(edge), Color.Hex(side), Color.Hex(text)) { }
}
