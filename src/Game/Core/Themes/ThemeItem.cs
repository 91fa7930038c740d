using System.Numerics;

namespace Cellora;

/// <summary>What one object looks like in one theme.</summary>
class ThemeItem
{
    public string ThemeName { get; init; } = "";

    /// <summary>Whether the object is there at all.</summary>
    public bool Enabled { get; init; } = true;

    public Color Color { get; init; } = Color.White;

    public Vector2 Offset { get; init; }
}
