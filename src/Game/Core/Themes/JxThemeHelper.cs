namespace Cellora;

/// <summary>What screens need of <see cref="JxTheme"/>.</summary>
static class JxThemeHelper
{
    /// <summary>Another name changes the whole game's look at once.</summary>
    public static string? ThemeName
    {
        get => JxTheme.Instance.ThemeName;
        set => JxTheme.Instance.ThemeName = value;
    }

    public static bool ContainsTheme(string themeName) => JxTheme.Instance.ContainsTheme(themeName);
}
