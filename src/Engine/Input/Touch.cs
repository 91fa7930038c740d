using System.Numerics;

namespace Cellora.Engine;

/// <summary>A finger on the screen, in pixels from the lower left corner. The left mouse button is finger 0.</summary>
public readonly record struct Touch(int Id, Vector2 Position, TouchPhase Phase);
