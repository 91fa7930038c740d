namespace Cellora;

/// <summary>Holds the colour for a button in the world while that is pressed. Tinting it is the button's business.</summary>
sealed class ChildColorUpDown : Component
{
    public Color downColor = Color.White;
}
