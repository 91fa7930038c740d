/*
 * Lets the pointer drag itemRoot from page to page. OnFrame turns the left button into down, hold
 * and release: down records where pointer and root stand, hold picks the neighbour to head for and
 * moves the root along the line to it, and release settles on that neighbour or back on the
 * current page. SetScrollIndex does the settling and makes currentIndex and targetIndex equal. The
 * root is placed from the start of the drag, not from its last frame.
 */
using System.Numerics;

namespace Cellora;

partial class UtilityScrollView
{
    const float Tiny = 1e-5f;

    /// <summary>The cosine of 60 degrees: a drag further off the way of the pages doesn't move them.</summary>
    const float LeastAlignment = 0.5f;

    const float RubberBand = 0.5f;

    /// <summary>How far a drag goes before the pages follow.</summary>
    public float margin;

    public float scrollSensitivity = 1;

    /// <summary>Without one the pages settle at once.</summary>
    public float bounceBackSpeed = 1;

    /// <summary>The share of the way to the next page from which letting go turns to it.</summary>
    public float bounceBackRate = 0.25f;

    /// <summary>The way that a single page can be pulled.</summary>
    public Vector2 defaultDirection = Vector2.UnitX;

    bool marginLock = true;
    bool buttonDown;
    Vector3 rootPosition;
    Vector2 downPosition;
    Vector2 currentPosition;

    bool IsUnderPointer => Ray.First(viewCamera!, Input.Pointer)?.Object == Owner;

    Vector3 Dragged => new((currentPosition - downPosition) * scrollSensitivity, 0);

    /// <summary>
    /// Runs from the target back to the current page, since that is how the root has to move: a
    /// target 10 to the right gives -10.
    /// </summary>
    Vector3 WayToTarget => items[currentIndex].Position - items[targetIndex].Position;

    protected override void OnFrame()
    {
        if (Clock.Scale == 0 || Clock.Delta == 0 || viewCamera is not { Active: true, Enabled: true }
            || Owner.FindComponent<BoxCollider>() is not { Enabled: true })
            return;

        if (Input.WentDown(MouseButton.Left) && !buttonDown)
        {
            buttonDown = true;
            OnMouseButtonDown();
        }
        if (buttonDown && Input.WentUp(MouseButton.Left))
        {
            buttonDown = false;
            OnMouseButtonUp();
        }
        else if (buttonDown && Input.IsHeld(MouseButton.Left))
        {
            OnMouseButtonPress();
        }
    }

    void OnMouseButtonDown()
    {
        if (!IsUnderPointer)
            return;

        // A settling move must be ended before the root's position is read, or the drag would
        // start from a point still in motion.
        Tweens.Complete(itemRoot);
        (marginLock, downPosition, rootPosition) = (true, viewCamera!.ScreenToWorld(Input.Pointer), itemRoot.Position);
        Notify(messageScrollBegin, onScrollBegin);
    }

    void OnMouseButtonPress()
    {
        if (!IsUnderPointer)
            return;

        currentPosition = viewCamera!.ScreenToWorld(Input.Pointer);
        var drag = Dragged;
        // Up to and including the margin the pages stay put. Once it is passed, the lock stays
        // open until the next press, even if the pointer comes back.
        if (drag.Length() < Tiny || marginLock && drag.Length() <= margin)
            return;
        if (marginLock)
            Notify(messageScroll, onScroll);
        marginLock = false;
        if (items.Count == 0)
            return;

        currentIndex = Math.Min(currentIndex, items.Count - 1);
        targetIndex = HeadedFor(drag);
        Follow(drag);
    }

    void OnMouseButtonUp()
    {
        if (items.Count == 0)
            return;

        // With pages 10 apart and a rate of 0.25, a drag toward the target turns the page beyond
        // 2.5. If the target is the current page, the dot product is 0 and the page stays.
        var turns = Vector3.Dot(WayToTarget, Dragged) > 0 && Dragged.Length() > WayToTarget.Length() * bounceBackRate;
        var index = turns ? targetIndex : currentIndex;
        var remaining = (itemRoot.Position - initPosition + items[index].Position).Length();
        // The time grows with the root of the distance: at speed 1, a distance of 4 takes 2 and
        // one of 16 takes 4.
        SetScrollIndex(index, bounceBackSpeed > 0 ? MathF.Sqrt(remaining) / bounceBackSpeed : 0);
    }

    /// <summary>The neighbour that the drag pulls in: the one that lies most against it.</summary>
    int HeadedFor(Vector3 drag)
    {
        // This is 0 for a page that lies exactly against the drag and 4 for one along it, so the
        // smaller value wins.
        float Along(int index) => (Unit(items[index].Position - items[currentIndex].Position) + Unit(drag)).LengthSquared();

        if (currentIndex == 0)
            return Math.Min(1, items.Count - 1);
        var isNext = currentIndex < items.Count - 1 && Along(currentIndex + 1) <= Along(currentIndex - 1);
        return isNext ? currentIndex + 1 : currentIndex - 1;
    }

    void Follow(Vector3 drag)
    {
        var way = WayToTarget;
        // A lone page has no neighbour, so its way is set against the drag. A pull of 4 along
        // defaultDirection then has alignment -1 and moves the root by 2.
        if (targetIndex == currentIndex)
            way = new(Vector3.Dot(new(defaultDirection, 0), drag) > 0 ? -defaultDirection : defaultDirection, 0);
        var alignment = Vector3.Dot(Unit(way), Unit(drag));
        if (Math.Abs(alignment) < LeastAlignment)
            return;

        itemRoot.Position = rootPosition + Unit(way) * drag.Length() * (alignment < 0 ? alignment * RubberBand : alignment);
        if (alignment < 0 || drag.LengthSquared() <= way.LengthSquared())
            return;

        // The drag has covered the whole way, so the neighbour becomes current. The root must be
        // at rest there before its position is read as the start for the remainder of the same
        // press.
        SetScrollIndex(targetIndex, 0);
        (downPosition, rootPosition) = (currentPosition, itemRoot.Position);
    }

    static Vector3 Unit(Vector3 way) => way.Length() > Tiny ? Vector3.Normalize(way) : Vector3.Zero;
}
