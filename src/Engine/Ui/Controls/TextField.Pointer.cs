/*
 * Turns presses and drags into caret places and selections. Quick presses on one spot are counted:
 * one places the caret, two select a word, three the line. A drag then moves the caret and keeps
 * the other end of the selection.
 */
using System.Numerics;

namespace Cellora.Engine;

// Placing the caret and selecting with the pointer.
partial class TextField : IDragBegin, IDrag
{
    const float DoubleClickSeconds = 0.4f;

    double pressedAt = double.NegativeInfinity;
    Vector2 pressedPlace;
    int presses;

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (!Interactable)
            return;

        // Taken before Edit, which moves the caret to the end and may scroll, so the index fits
        // what was on the screen.
        var (wasEditing, index, seen) = (IsEditing, IndexAt(pointer), scroll);
        Edit();
        scroll = seen; // the end of a long text would push away what the player has aimed at
        var isSoon = Clock.UnscaledTime - pressedAt < DoubleClickSeconds;
        // Runs 1, 2, 3 and then 1 again.
        presses = isSoon && PointerPress.IsOnePlace(pointer.Position, pressedPlace) ? presses % 3 + 1 : 1;
        (pressedAt, pressedPlace) = (Clock.UnscaledTime, pointer.Position);
        // Also needed before a triple press, since LineEnds goes by the caret.
        editor.MoveTo(index, select: presses == 1 && wasEditing && pointer.Held.HasFlag(Modifiers.Shift));
        if (presses == 2)
            editor.SelectWordAt(index);
        else if (presses == 3)
            editor.Select(LineEnds().Start, LineEnds().End);
        ShowCaret();
    }

    /// <summary>
    /// Makes the next press count as a first one.
    /// </summary>
    public void OnDragBegin(PointerEvent pointer) => pressedAt = double.NegativeInfinity;

    public void OnDrag(PointerEvent pointer)
    {
        if (!IsEditing)
            return;
        editor.MoveTo(IndexAt(pointer), select: true);
        ShowCaret();
    }

    int IndexAt(PointerEvent pointer) => IndexAt(pointer.In(this) - Corner);
}
