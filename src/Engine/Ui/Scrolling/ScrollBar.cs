using System.Numerics;

namespace Cellora.Engine;

/// <summary>
/// Shows which part of a scroll view is in sight, and moves it when it is dragged. Add it to the view after the contents: it lies
/// along the right or the lower edge, and is not there while everything fits.
/// </summary>
public sealed class ScrollBar : Control, IDragBegin, IDrag
{
    /// <summary>What catches the pointer is broader than what is seen.</summary>
    const float Breadth = 20;
    const float Thin = 6;
    const float Thick = 10;
    const float Shortest = 48;

    readonly int axis;

    /// <summary>From the middle of the handle to where it was taken.</summary>
    float grip;

    public ScrollBar(bool isHorizontal = false) : base("scroll bar")
    {
        axis = isHorizontal ? 0 : 1;
        (Anchor, Pivot) = isHorizontal ? (Anchor.FillBottom, new Vector2(0.5f, 0)) : (Anchor.FillRight, new(1, 0.5f));
        SizeDelta = isHorizontal ? new(0, Breadth) : new(Breadth, 0);
        Color = Color.White.Fade(0.35f);
    }

    /// <summary>In the space of the bar.</summary>
    public Rect Handle
    {
        get
        {
            var (centre, size) = (Rect.Center, new Vector2(State == ControlState.Normal ? Thin : Thick));
            size[axis] = Math.Clamp(Size[axis] * Shown, Math.Min(Shortest, Size[axis]), Size[axis]);
            centre[axis] += (Math.Clamp(View?.Part[axis] ?? 0, 0, 1) - 0.5f) * (Size[axis] - size[axis]);
            return Rect.Around(centre, size);
        }
    }

    ScrollView? View => Parent as ScrollView;

    float Shown => View is { Content: { } content } view && content.Size[axis] > view.Viewport.Size[axis]
        ? view.Viewport.Size[axis] / content.Size[axis]
        : 1;

    /// <summary>A press beside the handle brings it there.</summary>
    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        var away = (pointer.In(this) - Handle.Center)[axis];
        grip = Math.Abs(away) <= Handle.Size[axis] / 2 ? away : 0;
        OnDrag(pointer);
    }

    public void OnDragBegin(PointerEvent pointer) => OnDrag(pointer);

    public void OnDrag(PointerEvent pointer)
    {
        var way = Size[axis] - Handle.Size[axis];
        if (View is not { } view || way <= 0)
            return;
        var part = view.Part;
        part[axis] = Math.Clamp(((pointer.In(this) - Rect.Center)[axis] - grip) / way + 0.5f, 0, 1);
        view.Part = part;
    }

    protected internal override void Draw(Painter painter)
    {
        var handle = Handle;
        painter.Canvas.DrawRoundRect(handle.X, handle.Y, handle.Width, handle.Height, Thick / 2, Thick / 2, painter.Fill(Color));
    }

    internal void Follow() => Visible = Shown < 1;
}
