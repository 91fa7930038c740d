namespace Cellora;

sealed class ThemeItemColorUpDown : ThemeItem
{
    /// <summary>The colour while it is pressed.</summary>
    public Color DownColor { get; init; } = Color.White;
}
