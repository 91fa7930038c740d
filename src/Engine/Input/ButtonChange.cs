using System.Numerics;

namespace Cellora.Engine;

/// <summary>A button that went down or up, with the place of the pointer at that moment, in pixels.</summary>
/// <param name="IsCancelled">The window has lost sight of a held button, or the system takes the touch back; nobody has let it go.</param>
public readonly record struct ButtonChange(bool IsDown, Vector2 Place, bool IsCancelled = false);
