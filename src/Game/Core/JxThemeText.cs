namespace Cellora;

/// <summary>Gives a text the theme's colour.</summary>
public sealed class JxThemeText : JxThemeBase
{
    protected override Color Color { set => ((Label)Owner).Color = value; }
}
