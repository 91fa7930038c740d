using System.Numerics;

namespace Cellora.Engine;

// A touch screen. The system makes a mouse of the first finger, so only the others are counted here. They press nothing.
partial class Input
{
    static readonly OrderedDictionary<ulong, Touch> fingers = [];
    static ulong? pointerFinger;

    public static void PutFinger(ulong finger, Vector2 point)
    {
        if (pointerFinger == null)
        {
            pointerFinger = finger;
            return;
        }
        var highest = fingers.Values.Select(static other => other.Id).DefaultIfEmpty().Max();
        fingers[finger] = new(highest + 1, point, TouchPhase.Began);
    }

    public static void MoveFinger(ulong finger, Vector2 point) => Change(finger, touch => touch with
    {
        Position = point,
        Phase = touch.Phase == TouchPhase.Began ? touch.Phase : TouchPhase.Moved,
    });

    /// <param name="isCancelled">
    /// The system takes the finger for a palm, or for a gesture of its own. It has let go of the mouse just before.
    /// </param>
    public static void LiftFinger(ulong finger, bool isCancelled = false)
    {
        if (pointerFinger == finger)
        {
            pointerFinger = null;
            if (isCancelled && queue is [.., { Kind: InputKind.Release } release])
                queue[^1] = release with { Kind = InputKind.Cancel };
        }
        Change(finger, touch => touch with { Phase = isCancelled ? TouchPhase.Canceled : TouchPhase.Ended });
    }

    static void Change(ulong finger, Func<Touch, Touch> change)
    {
        if (fingers.TryGetValue(finger, out var touch))
            fingers[finger] = change(touch);
    }

    static void AddFingers()
    {
        touches.AddRange(fingers.Values);
        foreach (var finger in fingers.Keys.ToArray())
            if (fingers[finger].Phase is TouchPhase.Ended or TouchPhase.Canceled)
                fingers.Remove(finger);
            else
                Change(finger, static touch => touch with { Phase = TouchPhase.Stationary });
    }
}
