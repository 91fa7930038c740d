using System.Numerics;

namespace Cellora;

/// <summary>
/// A small menu that pops up at a row of a list, and goes after two seconds or at any press beside it. Add it last to something
/// that fills the window.
/// </summary>
[Guarded]
class HoverBubble : Element
{
    const float MoveSeconds = 0.2f;
    const float StaySeconds = 2;

    /// <summary>From the middle of the buttons to the tip of the tail.</summary>
    const float Reach = 60;

    /// <summary>The drawing is higher than the bubble, by its tail and its shadow.</summary>
    const float PictureHeight = 126;

    readonly UIBlocker blocker;
    readonly Element scaleRoot;
    readonly Image picture;

    public HoverBubble()
    {
        (Anchor, Active) = (Anchor.Fill, false);
        Add(blocker = new UIBlocker(Hide));
        Add(scaleRoot = new Element("bubble") { With = { (picture = new Image { CatchesPointer = true }), Buttons } });
    }

    /// <summary>Tells <see cref="Data"/> when a button has called <see cref="OnClickBubbleInternal"/>.</summary>
    public event Action<object?>? OnClickBubble;

    /// <summary>Its small buttons. Choose the active ones before it shows: it is as wide as they are.</summary>
    public Row Buttons { get; } = new("buttons") { Spacing = 12, FitsWidth = true, Height = 60 };

    /// <summary>Of the rows at which it stands.</summary>
    public float RowHeight { get; init; } = 96;

    /// <summary>A strip at the lower end of the list. While that is in sight, the bubble leaves it free.</summary>
    public Element? Strip { get; set; }

    /// <summary>What it was last shown for.</summary>
    public object? Data { get; set; }

    public void ShowWithData(object? data) => ShowWithData(null, data);

    public void ShowWithData(Vector2? pos, object? data)
    {
        Data = data;
        Show(pos);
    }

    /// <param name="pos">The middle of the row, in the world. Without it the bubble shows where it was.</param>
    public void Show(Vector2? pos = null)
    {
        Tweens.Kill(this);
        (Active, blocker.Active, scaleRoot.Opacity) = (true, true, 0);
        if (pos is { } middle)
            Place(FromWorld(middle));
        Pulse(0.05f, toOpacity: 1).Pause(StaySeconds).OnComplete(Hide);
    }

    public void Hide()
    {
        if (!Active || !blocker.Active)
            return;
        Tweens.Kill(this);
        blocker.Active = false;
        Pulse(0.1f, toOpacity: 0).OnComplete(() => Active = false);
    }

    /// <summary>Ends its coming at once. It still fades out.</summary>
    public void HideImmediately()
    {
        if (blocker.Active)
            scaleRoot.Opacity = 1;
        Hide();
    }

    /// <summary>Answers once for each showing, also to a double click.</summary>
    public void OnClickBubbleInternal()
    {
        if (!blocker.Active)
            return;
        Hide();
        OnClickBubble.Raise(Data);
    }

    /// <summary>For a screen that is kept while it is hidden: it must not come back with an old bubble.</summary>
    public void Dismiss()
    {
        Tweens.Kill(this);
        Active = false;
    }

    void Place(Vector2 row)
    {
        var away = RowHeight / 2 + Reach - 4;
        var floor = Strip is { ActiveInTree: true } strip ? FromWorld(strip.ToWorld(strip.Rect.Max)).Y : Rect.Y;
        var isBelow = row.Y - away - PictureHeight / 2 >= floor;
        picture.Picture = isBelow ? "menu_bubble_below" : "menu_bubble_above";
        (picture.Size, picture.Y) = (new(Math.Max(Buttons.Width + 36, 124), PictureHeight), isBelow ? 1 : -17);
        scaleRoot.Offset = new(row.X, row.Y + (isBelow ? -away : away));
    }

    Sequence Pulse(float by, float toOpacity)
    {
        scaleRoot.Scale = 1;
        var pulse = new Sequence(this)
            .Append(scaleRoot.PunchScale(by, MoveSeconds))
            .Join(scaleRoot.OpacityTo(toOpacity, MoveSeconds));
        pulse.Key(this);
        return pulse;
    }
}
