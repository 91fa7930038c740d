namespace Cellora;

/// <summary>The name that texts beside <see cref="JxThemeSprite"/> know their <see cref="JxThemeText"/> by.</summary>
sealed class JxThemeSpriteText : JxThemeText;
