namespace Cellora;

/// <summary>Gives something to press the theme's two colours: one for while it is pressed, one for the rest.</summary>
sealed class JxThemeColorUpDown : JxThemeBase, IPointerDown, IPointerUp
{
    bool isDown;

    public void OnPointerDown(PointerEvent pointer) => Show(true);

    public void OnPointerUp(PointerEvent pointer) => Show(false);

    public override bool Change(string? themeName)
    {
        if (!base.Change(themeName) || GetThemeItem(themeName) is not ThemeItemColorUpDown)
            return false;
        Show(isDown);
        return true;
    }

    void Show(bool down)
    {
        isDown = down;
        if (GetThemeItem(ThemeName) is ThemeItemColorUpDown item)
            ((Graphic)Owner).Color = down ? item.DownColor : item.Color;
    }
}
