namespace Cellora;

/// <summary>How letters are finished, under a name that a string table can give: plain, or with an outline.</summary>
/// <param name="OutlineColor">"#RRGGBB" or "#RRGGBBAA".</param>
sealed record Material(string Name, float Outline = 0, string OutlineColor = "#00000000")
{
    /// <summary>An outline that a layout gave its label has no name, so no language changes it.</summary>
    public static string NameOf(Font font) => font.Outline > 0 ? "" : "Plain";

    public Font ApplyTo(Font font) => font with { Outline = Outline, OutlineColor = Color.Hex(OutlineColor) };
}
