using System.Numerics;

namespace Cellora.Engine;

// Turns what was fed into the snapshot that the frame sees.
partial class Input
{
    internal static void BeginFrame()
    {
        down.Clear();
        up.Clear();
        touches.Clear();
        leftButton.Clear();
        Wheel = default;
        (queue, events) = (events, queue);
        queue.Clear();

        var before = Pointer;
        var cancelled = false;
        foreach (var item in events)
        {
            Apply(item);
            cancelled |= item is { Kind: InputKind.Cancel, Key: Key.Mouse0 };
        }
        if (IsHeld(Key.Mouse0) || WentUp(Key.Mouse0))
            touches.Add(new(0, Pointer, PhaseOf(Pointer != before, cancelled)));
        if (fingers.Count > 0)
            AddFingers();
    }

    /// <summary>Hides a key from the rest of the game until it is pressed again, because somebody has used it up.</summary>
    public static void Consume(Key key)
    {
        down.Remove(key);
        held.Remove(key);
        up.Remove(key);
    }

    internal static void Reset()
    {
        pressed.Clear();
        queue.Clear();
        events.Clear();
        held.Clear();
        fingers.Clear();
        pointerFinger = null;
        (Pointer, fedPointer, IsFinger) = (default, default, false);
        BeginFrame();
    }

    static void Apply(InputEvent item)
    {
        var wasHeld = IsHeld(MouseButton.Left);
        switch (item.Kind)
        {
            case InputKind.Press or InputKind.KeyDown:
                if (held.Add(item.Key))
                    down.Add(item.Key);
                break;
            case InputKind.Release or InputKind.KeyUp:
                if (held.Remove(item.Key))
                    up.Add(item.Key);
                break;
            case InputKind.Cancel:
                if (held.Remove(item.Key) && item.Key >= Key.Mouse0)
                    up.Add(item.Key); // whoever follows the pointer must hear that it is over
                break;
            case InputKind.Scroll:
                Wheel += item.Point;
                return;
        }
        if (item.Kind is InputKind.Move or InputKind.Press or InputKind.Release)
            Pointer = item.Point;
        if (IsHeld(MouseButton.Left) != wasHeld)
            leftButton.Add(new(!wasHeld, item.Point, item.Kind == InputKind.Cancel));
    }

    static TouchPhase PhaseOf(bool moved, bool cancelled) =>
        !IsHeld(Key.Mouse0) ? cancelled ? TouchPhase.Canceled : TouchPhase.Ended
        : WentDown(Key.Mouse0) ? TouchPhase.Began
        : moved ? TouchPhase.Moved
        : TouchPhase.Stationary;
}
