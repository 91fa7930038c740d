namespace Cellora;

/// <summary>Tells the button in the world that it belongs to which colour to take while it is pressed.</summary>
sealed class ChildColorUpDown : Component
{
    public Color downColor = Color.White;
}
