namespace Cellora;

/// <summary>The name that texts beside <see cref="JxThemeSprite"/> know their <see cref="JxThemeText"/> by.</summary>
public sealed class JxThemeSpriteText : JxThemeText;
