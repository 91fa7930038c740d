namespace Cellora;

/// <summary>A look that the game can take on.</summary>
sealed class ThemeInfo
{
    public string ThemeName { get; set; } = "";

    /// <summary>Folders of pictures. Each stands at the position that its counterpart has in the other themes.</summary>
    public string[] Collections { get; set; } = [];
}
