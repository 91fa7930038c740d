namespace Cellora;

/// <summary>Shows, hides or moves its object with the theme.</summary>
public sealed class JxThemeDefault : JxThemeBase;
