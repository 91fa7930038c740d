namespace Cellora;

/// <summary>One request to show a popup, and those that wait for it to close.</summary>
/// <param name="dropped">Tells somebody who awaits the popup that it will never be shown.</param>
sealed class PopupItem(string name, object? param, Action<object?>? closeCallback, Action? dropped = null)
{
    readonly int scene = PopupManager.Scene;

    public string Name => name;

    public object? Param => param;

    /// <summary>Looked up when its turn comes: the copy that was there at the request may have closed since.</summary>
    public IPopupHandler Popup { get; set; } = null!;

    public bool IsLeaving { get; set; }

    /// <summary>The scene in which it was asked for has ended.</summary>
    public bool IsTooLate => scene != PopupManager.Scene;

    public PopupItem? NextPopupItem { get; private set; }

    /// <summary>This one and all that are queued behind it.</summary>
    public IEnumerable<PopupItem> Chain
    {
        get
        {
            for (var item = this; item is not null; item = item.NextPopupItem)
                yield return item;
        }
    }

    public void QueuePopup(PopupItem popupItem) => Chain.Last().NextPopupItem = popupItem;

    [Guarded(GuardFamily.Utility)]
    public void CallCloseCallback(object? callbackParam) => closeCallback?.Invoke(callbackParam);

    public void Drop() => dropped?.Invoke();
}
