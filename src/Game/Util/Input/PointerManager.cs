using System.Numerics;

namespace Cellora;

/// <summary>
/// Turns the first finger into events with its place in pixels, and Escape into the back key. Nothing is told while game time
/// stands still or an alert is open. Each manager that derives from this has listeners of its own.
/// </summary>
[Guarded]
abstract class PointerManager<T> : SingletonComponent<T> where T : PointerManager<T>, new()
{
    /// <summary>Seconds between two back keys that count.</summary>
    const float timeEscapeInterval = 0.6f;

    public static Action<Vector3>? onMouseDown;
    public static Action<Vector3>? onMouseUp;

    /// <summary>
    /// In the place of up: an alert, the loss of the window's focus, or the system has ended the touch, not the player.
    /// </summary>
    public static Action? onMouseCancel;

    /// <summary>In every frame while the pointer is held, with its place in the frame before.</summary>
    public static Action<Vector3>? onMousePress;

    /// <summary>In every frame in which the held pointer has moved.</summary>
    public static Action<Vector3>? onMouseDrag;
    public static Action? onEscape;

    bool buttonDown;
    bool wasAlertOpen;
    Vector3 mousePosition;
    double timeEscape;

    static PointerManager() => App.Resetting += static () =>
    {
        (onMouseDown, onMouseUp, onMousePress, onMouseDrag) = (null, null, null, null);
        (onMouseCancel, onEscape) = (null, null);
    };

    protected override void OnFrame()
    {
        var isCovered = Alerts.IsOpen || wasAlertOpen; // the click that has just closed it was the alert's too
        wasAlertOpen = Alerts.IsOpen;
        if (Clock.Scale <= 0)
            return;
        if (!isCovered)
            UpdateMouseProcess();
        else if (buttonDown)
            Cancel();
        UpdateKeyProcess();
    }

    void UpdateMouseProcess()
    {
        var (before, now) = (mousePosition, new Vector3(Input.Pointer, 0));
        foreach (var (isDown, place, isCancelled) in Input.LeftButton)
            if (isDown != buttonDown && isCancelled)
                Cancel();
            else if (isDown != buttonDown)
                Raise(isDown, place);
        if (!buttonDown)
            return;

        if (!Input.IsHeld(MouseButton.Left)) // it was let go while game time stood still
        {
            Raise(false, Input.Pointer);
            return;
        }
        onMousePress?.Invoke(mousePosition);
        mousePosition = now;
        if (now != before)
            onMouseDrag?.Invoke(now);
    }

    void Raise(bool isDown, Vector2 place)
    {
        (buttonDown, mousePosition) = (isDown, new(place, 0));
        (isDown ? onMouseDown : onMouseUp)?.Invoke(mousePosition);
    }

    void Cancel()
    {
        buttonDown = false;
        onMouseCancel?.Invoke();
    }

    void UpdateKeyProcess()
    {
        if (!CheckAndroidEscapeKeyState())
            return;
        ResetAndroidEscapeKeyState();
        onEscape?.Invoke();
    }

    bool CheckAndroidEscapeKeyState() => Input.WentBack && Clock.Time - timeEscape > timeEscapeInterval;

    void ResetAndroidEscapeKeyState() => timeEscape = Clock.Time;
}
