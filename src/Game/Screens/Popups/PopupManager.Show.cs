namespace Cellora;

// How a popup comes in.
static partial class PopupManager
{
    public static void Show(string popupName, Action<object?> closeCallback) => Show(popupName, null, closeCallback);

    /// <summary>Shows it on top. It is refused when it is open already.</summary>
    public static void Show(string popupName, object? param = null, Action<object?>? closeCallback = null) =>
        ShowInternal(new(popupName, param, closeCallback)).Forget();

    /// <summary>
    /// Shows it when the popup on top, and all that wait for that one, have closed; at once when there is none.
    /// </summary>
    public static void Queue(string popupName, object? param = null, Action<object?>? closeCallback = null) =>
        LoadAndQueue(new(popupName, param, closeCallback)).Forget();

    /// <summary>Ends with what the popup is closed with, and with nothing when it can't be shown.</summary>
    [NonTryCatchable] // no slow call: the player takes as long as they like
    public static Task<object?> ShowAsync(string popupName, object? param = null) => Result(popupName, param, ShowInternal);

    [NonTryCatchable]
    public static async Task<T?> ShowAsync<T>(string popupName, object? param = null) =>
        await ShowAsync(popupName, param) is T result ? result : default;

    [NonTryCatchable]
    public static Task<object?> QueueAsync(string popupName, object? param = null) => Result(popupName, param, LoadAndQueue);

    [NonTryCatchable]
    static Task<object?> Result(string popupName, object? param, Func<PopupItem, Task> request)
    {
        var result = new TaskCompletionSource<object?>();
        request(new(popupName, param, Answer, () => result.TrySetResult(null))).Forget();
        return result.Task;

        void Answer(object? value)
        {
            PlayersAnswer.NoteFromPopup();
            result.TrySetResult(value);
        }
    }

    static async Task LoadAndQueue(PopupItem item)
    {
        if (await LoadOrCreatePopup(item.Name) is not null)
        {
            await QueueInternal(item);
            return;
        }
        Debugger.Error($"POPUP NOT EXIST: {item.Name}");
        item.Drop();
    }

    static async Task QueueInternal(PopupItem item)
    {
        if (popupStack.Count == 0)
            await Idle();
        if (popupStack is [.., var top])
            top.QueuePopup(item);
        else
            await ShowInternal(item);
    }

    static async Task ShowInternal(PopupItem item)
    {
        await Idle(); // "close this one, show that one" holds, and a timer's popup is not lost while another comes in

        if (item.IsTooLate)
        {
            item.CallCloseCallback(null);
        }
        else if (await LoadOrCreatePopup(item.Name) is { } popup && MayShow(popup))
        {
            item.Popup = popup;
            await ShowInternalAsync(item);
            return;
        }
        else
        {
            item.Drop();
        }
        if (item.NextPopupItem is { } next)
            await QueueInternal(next);
    }

    static bool MayShow(IPopupHandler popup)
    {
        if (IsChanging)
            Debugger.Warning("Popup IsChanging");
        else if (popup.IsActivePopup() || GetOpenedPopups.Contains(popup))
            Debugger.Warning("Target Popup is Active Already.");
        else
            return true;
        return false;
    }

    static async Task ShowInternalAsync(PopupItem item)
    {
        Debugger.Verbose("PopupManager.ShowInternalAsync START");
        changing = item;
        using (new ChangeLock())
        {
            SetTopSortingOrder(item.Popup);
            popupStack.Add(item);
            Activate(item.Popup);
            InvokeOnWillEnter(item);
            HandlerEvent.PublishEntered(item.Popup);
            await AnimateIn(item.Popup);
            if (changing == item) // unless all popups were cleared away meanwhile
                InvokeOnDidEnter(item);
            if (changing == item)
            {
                changing = null;
                EscapeButtonHandler.Instance.PushListener(item.Popup);
            }
        }
        LetWaitingGoOn();
    }

    // Each of these steps has a guard of its own: one that fails doesn't end the change.

    static void SetTopSortingOrder(IPopupHandler popup) =>
        popup.AddSortingOrder(Math.Max(DrawOrder.Popup, (CurrentPopup?.GetSortingOrder() ?? 0) + 1));

    static void Activate(IPopupHandler popup) => popup.Show();

    static void InvokeOnWillEnter(PopupItem item)
    {
        item.Popup.OnWillEnter(item.Param);
        PopupEvent.PublishOnWillEnter();
    }

    static async Task AnimateIn(IPopupHandler popup)
    {
        if ((GlobalAnimation?.CanAnimateIn(popup.GetName()) == true ? GlobalAnimation : popup.GetAnimation()) is { } animation)
            await animation.AnimationIn();
    }

    static void InvokeOnDidEnter(PopupItem item)
    {
        item.Popup.OnDidEnter(item.Param);
        PopupEvent.PublishOnDidEnter();
    }
}
