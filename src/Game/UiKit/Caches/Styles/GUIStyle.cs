namespace Cellora;

/// <summary>The looks of a text that a developer's tool writes over the game.</summary>
/// <param name="TextColor">"#RRGGBB" or "#RRGGBBAA".</param>
sealed record GUIStyle(string Name, float Size = 20, int Weight = 500, string TextColor = "#FFFFFF", Align Align = Align.Left)
{
    public void ApplyTo(Label label) => (label.Font, label.Color, label.Align) = (new(Size, Weight), Color.Hex(TextColor), Align);
}
