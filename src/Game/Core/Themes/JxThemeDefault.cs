namespace Cellora;

/// <summary>Shows, hides or moves its object with the theme.</summary>
sealed class JxThemeDefault : JxThemeBase;
