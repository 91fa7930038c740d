using SkiaSharp;

namespace Cellora.Engine;

/// <summary>One picture of a typeface, the character it stands for, and how far it pushes the next one.</summary>
readonly record struct Glyph(ushort Number, int Character, float Advance, SKPoint Shift);
