namespace Cellora;

// How a popup goes. The param of a close is what its opener gets; with destroy, the next opening gets a fresh copy.
static partial class PopupManager
{
    /// <summary>
    /// The one that a plain close means. While one goes out that is none: a second click must not reach the next.
    /// </summary>
    static PopupItem? Top => changing is { IsLeaving: true } ? null : popupStack.LastOrDefault();

    /// <summary>Closes the popup on top. A popup that means itself calls its own <c>Close</c>.</summary>
    public static void Close(object? param = null, bool destroy = true) => CloseInternalAsync(Top, param, destroy).Forget();

    public static void CloseByName(string popupName, object? param = null, bool destroy = true) =>
        CloseInternalAsync(popupStack.Find(item => item.Popup.GetName() == popupName), param, destroy).Forget();

    public static void ClosePopup(IPopupHandler popup, object? param = null, bool destroy = true) =>
        CloseInternalAsync(ItemOf(popup), param, destroy).Forget();

    /// <summary>
    /// Closes those that are open or queued now. The queued ones have their turn: each is shown, and closed with the same value.
    /// </summary>
    public static void CloseAll(object? param = null, bool destroy = true) => CloseAllAsync(param, destroy).Forget();

    /// <summary>
    /// Closes those that the player has had before their eyes. One that is still coming in, or is queued, stays to be answered.
    /// </summary>
    public static async Task CloseSeenAsync()
    {
        var seen = popupStack.FindAll(static item => item != changing);
        await Frames.Next(); // whoever asks may go on to close its popup itself, with a result
        foreach (var item in Enumerable.Reverse(seen))
            await CloseInternalAsync(item, null, true);
        await Idle();
    }

    /// <summary>
    /// For a popup that was destroyed while it was open. It closes with nothing: others may wait for it, or behind it.
    /// </summary>
    public static async Task CloseDestroyed(IPopupHandler popup)
    {
        await Frames.Next(); // a scene that goes ends all its popups itself
        CloseInternalAsync(ItemOf(popup), null, destroy: Registered(popup.GetName()) == popup).Forget();
    }

    /// <summary>Closes the popup on top without animation and keeps its copy. Those queued behind it are dropped.</summary>
    public static void CloseImmediate(object? param = null) => CloseAtOnce(Top, param, false).Forget();

    public static void CloseAllImmediate(object? param = null, bool destroy = true)
    {
        foreach (var item in Enumerable.Reverse(popupStack).ToArray())
            CloseAtOnce(item, param, destroy).Forget();
    }

    /// <summary>
    /// For a new scene: all popups go at once, and everybody who waits for one, open or not, is told with nothing.
    /// </summary>
    public static void Clear()
    {
        Scene++;
        var open = popupStack.ToArray();
        if (CurrentPopup is { } top)
        {
            InvokeOnWillLeave(top);
            InvokeOnDidLeave(top);
        }
        popupStack.Clear();
        if (changing is { IsLeaving: false })
            changing = null;
        foreach (var item in open)
        {
            HandlerEvent.PublishLeaving(item.Popup);
            PutAway(item.Popup);
        }
        foreach (var item in open.SelectMany(static item => item.Chain))
            item.CallCloseCallback(null);
        LetWaitingGoOn();
    }

    static PopupItem? ItemOf(IPopupHandler popup) => popupStack.Find(item => item.Popup == popup);

    static async Task CloseAllAsync(object? param, bool destroy)
    {
        await Idle();
        var meant = popupStack.SelectMany(static item => item.Chain).ToHashSet(); // not one that somebody shows meanwhile
        while (popupStack.FindLast(meant.Contains) is { } top)
        {
            await CloseInternalAsync(top, param, destroy);
            await Idle();
        }
    }

    static async Task CloseInternalAsync(PopupItem? item, object? param, bool destroy)
    {
        if (item is null)
            return;
        await Idle();
        if (!popupStack.Remove(item))
            return;

        Debugger.Verbose("PopupManager.CloseInternalAsync START");
        using (CloseBefore(item))
        {
            await AnimateOut(item.Popup);
            CloseAfter(item, destroy);
        }
        item.CallCloseCallback(param);
        var successor = CheckNextPopup(item);
        LetWaitingGoOn();
        await successor;
    }

    static async Task CloseAtOnce(PopupItem? item, object? param, bool destroy)
    {
        if (item is null)
            return;
        await Idle();
        if (!popupStack.Remove(item))
            return;

        using (CloseBefore(item))
            CloseAfter(item, destroy);
        item.CallCloseCallback(param);
        foreach (var queued in item.Chain.Skip(1))
            queued.Drop();
        LetWaitingGoOn();
    }

    static ChangeLock CloseBefore(PopupItem item)
    {
        (changing, item.IsLeaving) = (item, true);
        var held = new ChangeLock();
        HandlerEvent.PublishLeaving(item.Popup);
        InvokeOnWillLeave(item.Popup);
        return held;
    }

    /// <summary>The copy goes before anybody is told: callback and successor may well open the same popup again.</summary>
    static void CloseAfter(PopupItem item, bool destroy)
    {
        Debugger.Verbose("PopupManager.CloseAfter START");
        InvokeOnDidLeave(item.Popup);
        PutAway(item.Popup);
        if (destroy)
            DestroyPopup(item.Name);
        changing = null;
    }

    static async Task CheckNextPopup(PopupItem item)
    {
        if (item.NextPopupItem is { } next)
            await (IsChanging ? QueueInternal(next) : ShowInternal(next));
    }

    // Each of these steps has a guard of its own: one that fails doesn't end the change.

    static void InvokeOnWillLeave(IPopupHandler popup)
    {
        popup.OnWillLeave();
        PopupEvent.PublishOnWillLeave();
    }

    static async Task AnimateOut(IPopupHandler popup)
    {
        if ((GlobalAnimation?.CanAnimateOut(popup.GetName()) == true ? GlobalAnimation : popup.GetAnimation()) is { } animation)
            await animation.AnimationOut();
    }

    static void InvokeOnDidLeave(IPopupHandler popup)
    {
        popup.OnDidLeave();
        PopupEvent.PublishOnDidLeave();
    }

    static void PutAway(IPopupHandler popup)
    {
        EscapeButtonHandler.Instance.RemoveListener(popup);
        popup.ResetSortingOrder();
        popup.Hide();
    }
}
