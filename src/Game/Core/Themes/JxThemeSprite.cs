namespace Cellora;

/// <summary>Gives a picture the theme's colour, and shows the theme's own picture in its place.</summary>
sealed class JxThemeSprite : JxThemeBase
{
    /// <summary>Only the colour follows the theme.</summary>
    public bool DontChangeSprite { get; init; }

    public override Color Color
    {
        get => ((Graphic)Owner).Color;
        set => ((Graphic)Owner).Color = value;
    }

    string Picture
    {
        get => Owner is Image image ? image.Picture : ((Sprite)Owner).Picture;
        set
        {
            if (Owner is Image image)
                image.Picture = value;
            else
                ((Sprite)Owner).Picture = value;
        }
    }

    public override bool Change(string? themeName)
    {
        if (!base.Change(themeName) || GetThemeItem(themeName) is not ThemeItemSprite item)
            return false;
        var name = item.SpriteName.Length > 0 ? item.SpriteName : Path.GetFileName(Picture);
        if (!DontChangeSprite)
            Picture = item.Collection.Length > 0 ? $"{item.Collection}/{name}" : name;
        return true;
    }
}
