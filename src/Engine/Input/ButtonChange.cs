using System.Numerics;

namespace Cellora.Engine;

/// <summary>A button that went down or up, with the place of the pointer at that moment, in pixels.</summary>
public readonly record struct ButtonChange(bool IsDown, Vector2 Place);
