namespace Cellora.Engine;

// Placing the caret and selecting with the pointer.
partial class TextField : IDragBegin, IDrag
{
    const float DoubleClickSeconds = 0.4f;

    double pressedAt = double.NegativeInfinity;

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (!Interactable)
            return;

        var wasEditing = IsEditing;
        Edit();
        var index = IndexAt(pointer);
        if (Clock.UnscaledTime - pressedAt < DoubleClickSeconds)
            editor.SelectWordAt(index);
        else
            editor.MoveTo(index, select: wasEditing && pointer.Held.HasFlag(Modifiers.Shift));
        pressedAt = Clock.UnscaledTime;
        ShowCaret();
    }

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
