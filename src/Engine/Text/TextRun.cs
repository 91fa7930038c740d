namespace Cellora.Engine;

/// <summary>
/// Characters that share typeface, style and direction, with their glyphs from left to right. A sprite is a run of its
/// own, without a typeface.
/// </summary>
sealed record TextRun(int Start, int End, TextStyle Style, int Level, Typeface? Typeface, Glyph[] Glyphs);
