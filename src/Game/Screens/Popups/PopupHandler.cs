namespace Cellora;

/// <summary>A screen above the page. It is built anew for each opening, unless it was closed without being destroyed.</summary>
abstract class PopupHandler : ScreenHandler, IPopupHandler
{
    /// <summary>A component on the popup's own object.</summary>
    public IPopupAnimation? Animation => Owner.FindComponent<IPopupAnimation>();

    public virtual bool IsActivePopup() => IsActive;

    public IPopupAnimation? GetAnimation() => Animation;

    public int GetSortingOrder() => HighestOrder(Owner, 0);

    public void AddSortingOrder(int order) => Owner.Lift = order;

    public void ResetSortingOrder() => Owner.Lift = 0;

    public void Close() => Close(null);

    /// <summary>
    /// Closes this popup, wherever it lies and also while it is still coming in. Whoever opened it gets the result.
    /// </summary>
    public void Close(object? result, bool destroy = true) => PopupManager.ClosePopup(this, result, destroy);

    /// <summary>The back key, while this popup is on top. Most close here.</summary>
    public virtual void OnEscape() { }

    protected override void OnBuilt()
    {
        if (Animation is null && Owner.FindBelow<PopupFrame>() is { } frame)
            Owner.Add(new RiseAnimation(frame.Card, frame.Dimming));
    }

    protected override void OnDestroyed()
    {
        if (PopupManager.GetOpenedPopups.Contains(this))
            PopupManager.CloseDestroyed(this).Forget();
    }

    static int HighestOrder(SceneObject item, int lift)
    {
        lift += item.Lift;
        var own = item switch
        {
            Graphic graphic => graphic.Order + lift,
            Camera { Order: { } order } => order + lift,
            _ => 0,
        };
        return item.Children.Aggregate(Math.Max(own, 0), (highest, child) => Math.Max(highest, HighestOrder(child, lift)));
    }
}
