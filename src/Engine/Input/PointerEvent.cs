using System.Numerics;

namespace Cellora.Engine;

/// <summary>What a handler learns about the pointer. Positions are pixels, y up.</summary>
public sealed class PointerEvent
{
    public Vector2 Position { get; set; }

    /// <summary>Where the button went down.</summary>
    public Vector2 PressPosition { get; set; }

    /// <summary>Since the last event of this kind. When a drag begins it is the whole way from the press.</summary>
    public Vector2 Delta { get; set; }

    /// <summary>Notches of the wheel, or whole views after a key. Home and End go without end.</summary>
    public Vector2 Wheel { get; set; }

    /// <summary>A key scrolls in the place of the wheel: Page Up, Page Down, Home or End.</summary>
    public bool IsPaging { get; init; }

    /// <summary>The top element under the pointer; whoever handles the event may stand above it in the tree.</summary>
    public Element? Target { get; set; }

    /// <summary>Keys that were held when the button went down.</summary>
    internal Modifiers Held { get; set; }

    /// <summary>The position in the space of an element, whatever camera draws it.</summary>
    public Vector2 In(Element element) => element.FromScreen(Position);
}
