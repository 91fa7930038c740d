namespace Cellora;

/// <summary>The themes that ship with the game, and everything on the screen that follows them.</summary>
sealed class JxTheme
{
    public const string AssetName = "JxThemeSettings";

    static JxTheme? instance;

    readonly List<JxThemeBase> themeItems = [];
    readonly ThemeInfo[] themeInfos;
    string? currentThemeName;

    static JxTheme() => App.Resetting += () => instance = null;

    JxTheme(ThemeInfo[] themeInfos) => (this.themeInfos, currentThemeName) = (themeInfos, themeInfos.FirstOrDefault()?.ThemeName);

    public static JxTheme Instance => instance ??= new(Json.Read<ThemeInfo[]>(Resources.Text(AssetName) ?? "[]")!);

    /// <summary>At first that of the first theme.</summary>
    public string? ThemeName
    {
        get => currentThemeName;
        set
        {
            if (currentThemeName == value)
                return;
            currentThemeName = value;
            Change(value);
        }
    }

    /// <summary>Puts a theme on everything that follows the themes. What appears later still takes the current one.</summary>
    public void Change(string? themeName)
    {
        foreach (var item in themeItems.ToArray()) // whatever this shows for the first time registers itself
            item.Change(themeName);
    }

    /// <summary>From now on it follows the theme, beginning with the current one.</summary>
    public void Register(JxThemeBase item)
    {
        if (!themeItems.Contains(item))
            themeItems.Add(item);
        if (!string.IsNullOrEmpty(currentThemeName))
            item.Change(currentThemeName);
    }

    public void Unregister(JxThemeBase item) => themeItems.Remove(item);

    public bool ContainsTheme(string themeName) => Array.Exists(themeInfos, theme => theme.ThemeName == themeName);

    /// <summary>The folder that means for a theme what this one means for its own.</summary>
    public string GetCollection(string themeName, string current)
    {
        var positions = themeInfos.Select(theme => Array.IndexOf(theme.Collections, current));
        var position = positions.FirstOrDefault(static at => at >= 0, -1);
        if (position < 0)
            Log.Warning(themeInfos.Length == 0 ? "Can't find theme item." : "Can't find pair theme collection.");
        return Array.Find(themeInfos, theme => theme.ThemeName == themeName)?.Collections.ElementAtOrDefault(position) ?? current;
    }
}
