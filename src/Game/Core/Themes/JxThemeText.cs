namespace Cellora;

/// <summary>Gives a text the theme's colour.</summary>
class JxThemeText : JxThemeBase
{
    public override Color Color
    {
        get => ((Label)Owner).Color;
        set => ((Label)Owner).Color = value;
    }
}
