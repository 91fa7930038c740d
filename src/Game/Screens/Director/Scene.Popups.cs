/*
 * Keeps popups on popupStack, whose top is the current one, and shows or hides overlays, which are
 * not stacked. ShowPopup pushes an item, QueuePopup adds one to the queue of the top item, and
 * ClosePopup pops the top and pushes the next from its queue. The stack changes at once, while the
 * visible part runs in CoShowPopupInternal and CoClosePopupInternal, which handle ads, animations,
 * curtains and messages. PopupShowAnimationCount and IsPopupClosing make ClosePopup refuse until
 * these are through.
 */
using System.Collections;

namespace Cellora;

// Its own popups, each a camera depth above the one before, and its overlays.
static partial class Scene
{
    const string AnotherIsClosing = "Scene.ClosePopup : Another popup is closing.";

    static readonly Stack<PopupItem> popupStack = [];

    public static event Action onPopupOpened
    {
        add => PopupEvent.OnWillEnter += value;
        remove => PopupEvent.OnWillEnter -= value;
    }

    public static event Action onPopupClosed
    {
        add => PopupEvent.OnWillLeave += value;
        remove => PopupEvent.OnWillLeave -= value;
    }

    /// <summary>One is coming in. It says nothing of the popups of the <see cref="PopupManager"/>.</summary>
    public static bool IsPopupShowing => PopupShowAnimationCount > 0;

    /// <summary>
    /// A count and not a flag, because ShowPopup can bring in a second popup while the first is
    /// still on its way. Closing is possible again when it is back at 0.
    /// </summary>
    public static int PopupShowAnimationCount { get; set; }

    public static bool IsPopupClosing { get; set; }

    /// <summary>
    /// A destroyed popup on top gives null, although its item is still on the stack.
    /// </summary>
    public static SceneObject? CurrentPopup() => popupStack.TryPeek(out var top) && IsAlive(top.Popup) ? top.Popup : null;

    public static bool IsPopupOpen() => CurrentPopup() is not null;

    public static bool IsPopupOpen(string popupName) => popupStack.Any(item => item.Popup.Name == popupName);

    /// <summary>False for one that is unknown or open already.</summary>
    public static bool ShowPopup(string popupName, object? param = null, Action<object?>? onClose = null)
    {
        if (FindClosedPopup(popupName) is not { } popup)
            return false;
        var prevPopup = CurrentPopup();
        popupStack.Push(new(popup, param, onClose));
        ShowPopupInternal(popupStack.Peek(), prevPopup);
        PopupEvent.PublishOnWillEnter();
        return true;
    }

    /// <summary>
    /// Shows it in the place of the popup on top when that has closed. False for one that is unknown or open already.
    /// </summary>
    public static bool QueuePopup(string popupName, object? param = null, Action<object?>? onClose = null)
    {
        if (!popupStack.TryPeek(out var top))
            return ShowPopup(popupName, param, onClose);
        if (FindClosedPopup(popupName) is not { } popup)
            return false;
        top.Queue.Enqueue(new(popup, param, onClose));
        return true;
    }

    /// <summary>Closes the popup on top, which the name should be that of. False while one comes or goes.</summary>
    public static bool ClosePopup(string popupName, object? param = null)
    {
        if (!Holds(FindPopup(popupName) is not null, $"'{popupName}' is not exist.") || !MayClosePopup())
            return false;

        var closed = popupStack.Pop();
        Debugger.Assert(closed.Popup.Name == popupName, $"'{popupName}' is not current popup. Current is {closed.Popup.Name}");
        // Read between the pop and the push, so that it is the popup below the closed one. With A
        // below B and C waiting in B's queue, B is popped, A is found here, and C is pushed; C
        // later takes its camera depth from A.
        var prevPopup = CurrentPopup();
        if (closed.Next() is { } next)
            popupStack.Push(next);
        TaskManager.StartCoroutine(CoClosePopupInternal(closed, param, prevPopup));
        PopupEvent.PublishOnWillLeave();
        return true;
    }

    public static void ClearQueuePopup()
    {
        foreach (var item in popupStack)
        {
            Debugger.Assert(item.Queue.Count == 0, $"Deleted Queue Popup!{NamesOf(item.Queue)}");
            item.Queue.Clear();
        }
    }

    /// <summary>Only forgets them: they go with their scene.</summary>
    public static void ClearPopupStack()
    {
        Debugger.Assert(popupStack.Count == 0, $"UnClosed Popup!{NamesOf(popupStack)}");
        popupStack.Clear();
    }

    public static void ShowOverlay(string overlayName, object? param = null)
    {
        if (FindKnownOverlay(overlayName) is not { } overlay)
            return;
        Enter(overlay, nameof(IUIOverlay.OnEnterUIOverlay), param);
        SetCurtain(overlay, false);
    }

    public static void CloseOverlay(string overlayName)
    {
        if (FindKnownOverlay(overlayName) is not { } overlay)
            return;
        overlay.Send(nameof(IUIOverlay.OnLeaveUIOverlay), requireReceiver: true);
        overlay.Active = false;
        // The curtain stays on while the overlay is away; ShowOverlay lifts it only after the
        // overlay has entered.
        SetCurtain(overlay, true);
    }

    static void ShowPopupInternal(PopupItem item, SceneObject? prevPopup)
    {
        item.HasShown = true;
        Debugger.Verbose($">>>>>>>>>>>>>>> [ {item.Popup.Name} ]");
        TaskManager.StartCoroutine(CoShowPopupInternal(item, prevPopup));
    }

    static IEnumerator CoShowPopupInternal(PopupItem item, SceneObject? prevPopup)
    {
        var popup = item.Popup;
        PopupShowAnimationCount++;
        // The count must go down even if the ad or the entering fails, or ClosePopup would refuse
        // from then on.
        try
        {
            // An ad takes the place of the popup's own animation, so the answer is kept for the
            // check after entering.
            var hasAd = ScreenAds.IsDue(popup.Name, true);
            if (hasAd)
                yield return ScreenAds.Show(popup.Name, true);
            // With a base depth of 3, three popups in a row get 3, 4 and 5.
            GetCamera(popup)?.Depth = prevPopup is null ? popupBaseDepth : (GetCamera(prevPopup)?.Depth ?? 0) + 1;
            SetCurtains(prevPopup, true);
            Enter(popup, nameof(IPopupWnd.OnEnterPopup), item.Param);
            if (!hasAd && popup.FindComponent<IAnimationHandler>() is { } animation)
                yield return TaskManager.StartCoroutine(animation.CoShowAnimation()); // on its own, its failure ends only itself
            // Another popup may have opened on top during the wait. This one is then covered, and
            // its curtain has to stay on.
            if (popup == CurrentPopup())
                SetCurtain(popup, false);
        }
        finally { PopupShowAnimationCount--; }

        popup.Send("OnDidEnterPopup");
        PopupEvent.PublishOnDidEnter();
    }

    static IEnumerator CoClosePopupInternal(PopupItem item, object? param, SceneObject? prevPopup)
    {
        var popup = item.Popup;
        Debugger.Verbose($"<<<<<<<<<<<<<<< [ {popup.Name} ]");
        IsPopupClosing = true;
        try
        {
            var hasAd = ScreenAds.IsDue(popup.Name, false);
            if (hasAd)
                yield return ScreenAds.Show(popup.Name, false);
            SetCurtain(popup, true);
            popup.Send("OnWillLeavePopup");
            if (!hasAd && popup.FindComponent<IAnimationHandler>() is { } animation)
                yield return TaskManager.StartCoroutine(animation.CoHideAnimation());
            popup.Send(nameof(IPopupWnd.OnLeavePopup));
            PopupEvent.PublishOnDidLeave();
            popup.Active = false;
            // The stack is read again because it may have changed during the waits. With no popup
            // left, the curtains of the page and the active overlays are lifted.
            SetCurtains(CurrentPopup(), false);
        }
        finally { IsPopupClosing = false; }

        // Comes after IsPopupClosing is reset, so that the callback may itself close another
        // popup.
        item.Callback.Raise(param);
        // Only an item that ClosePopup took from a queue is still unshown here. One that lay
        // below, or that the callback has just opened, has HasShown set and does not enter twice.
        if (popupStack.TryPeek(out var top) && !top.HasShown)
            ShowPopupInternal(top, prevPopup);
    }

    static bool MayClosePopup()
    {
        if (IsPopupClosing)
            Debugger.Warning(AnotherIsClosing);
        else if (IsPopupShowing)
            Debugger.Warning("Scene.ClosePopup : Another popup is showing.");
        else
            return IsPopupOpen();
        return false;
    }

    /// <summary>
    /// The checks run in order, so an unknown name is reported as not found and never reaches the
    /// check for an open popup.
    /// </summary>
    static SceneObject? FindClosedPopup(string name) =>
        FindPopup(name) is var popup
        && Holds(popup is not null, $"'{name}' popup not found.")
        && Holds(!IsPopupOpen(name), $"'{name}' popup aleady shown.")
            ? popup
            : null;

    static SceneObject? FindKnownOverlay(string name)
    {
        var overlay = FindOverlay(name);
        Debugger.Assert(overlay is not null, $"'{name}' overlay not found.");
        return overlay;
    }

    static string NamesOf(IEnumerable<PopupItem> items) => string.Concat(items.Select(static item => $" {item.Popup.Name}"));
}
