using System.Numerics;

namespace Cellora;

/// <summary>
/// Lets its object follow the theme of the game. A theme may hide the object, which still hears of the next one.
/// </summary>
abstract class JxThemeBase : Component
{
    Vector2 orgPos;

    /// <summary>The theme that it was last told of, known to it or not.</summary>
    public string? ThemeName { get; private set; }

    /// <summary>Themes may also move it from the place where the layout has put it.</summary>
    public bool UseOffset { get; init; }

    public ThemeItem[] ThemeItems { get; set; } = [];

    /// <summary>That of what it themes, where this has a colour.</summary>
    public virtual Color Color
    {
        get => default;
        set { }
    }

    public ThemeItem? GetThemeItem(string? themeName) => Array.Find(ThemeItems, item => item.ThemeName == themeName);

    /// <summary>False when there is nothing more to change: the theme hides the object or says nothing about it.</summary>
    public virtual bool Change(string? themeName)
    {
        ThemeName = themeName;
        if (GetThemeItem(themeName) is not { } item)
            return false;
        Owner.Active = item.Enabled;
        if (!Owner.Active)
            return false;

        Color = item.Color;
        if (UseOffset)
            (Owner.X, Owner.Y) = (orgPos.X + item.Offset.X, orgPos.Y + item.Offset.Y);
        return true;
    }

    /// <summary>Puts the theme on again, after somebody has changed the object.</summary>
    public void ResetTheme()
    {
        if (ThemeName != null)
            Change(ThemeName);
        else
            Log.Info("ThemeName is null.");
    }

    protected override void OnCreated() => orgPos = new(Owner.X, Owner.Y);

    protected override void OnEnabled() => JxTheme.Instance.Register(this);

    protected override void OnDestroyed() => JxTheme.Instance.Unregister(this);
}
