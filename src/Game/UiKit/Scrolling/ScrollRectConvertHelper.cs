using System.Numerics;

namespace Cellora;

/// <summary>
/// Tidies up a scroll view while a layout is being made. It has no part in the game, and leaves when it comes to life.
/// </summary>
sealed class ScrollRectConvertHelper : Component
{
    /// <summary>
    /// Removes all but the viewport and the scroll bars, makes view and contents as broad as the first item, and goes to the
    /// start.
    /// </summary>
    public void AutoInitialSetting()
    {
        if (Owner is not ScrollView { Content: { } content } view || view.Viewport == view)
        {
            Log.Error("The target has no ScrollRect, or its viewport or content is not assigned.");
            return;
        }
        RemoveDummyObjects(view);
        if (content.Children.OfType<Element>().ToList() is [_, ..] items)
            SetSize(view, content, items);
        else
            Log.Error("The content area is empty. "
                + "Put the objects to scroll under ScrollRectContentArea as child objects and try again.");
    }

    protected override void OnCreated() => Destroy();

    static void RemoveDummyObjects(ScrollView view)
    {
        foreach (var child in view.Children.Where(child => child != view.Viewport && child is not ScrollBar).ToArray())
            child.DestroyNow();
    }

    static void SetSize(ScrollView view, Element content, List<Element> items)
    {
        items.ForEach(static item => item.Scale = 1);
        (view.Viewport.Anchor, view.Viewport.Scale) = (Anchor.Fill, 1);
        view.Viewport.Offset = view.Viewport.SizeDelta = Vector2.Zero;
        var (size, first) = (content.Size, items[0].Size);
        if (view.Vertical)
            (view.Width, content.Anchor, content.Size) = (first.X, Anchor.Top, size with { X = first.X });
        else
            (view.Height, content.Anchor, content.Size) = (first.Y, Anchor.Left, size with { Y = first.Y });
        content.Offset = content.Size * (content.Pivot - content.Anchor.Min);
    }
}
