using System.Numerics;

namespace Cellora;

/// <summary>
/// Turns the first finger into events with its place in pixels, and Escape into the back key. Nothing is told while game time
/// stands still. Each manager that derives from this has listeners of its own.
/// </summary>
[Guarded]
public abstract class PointerManager<T> : SingletonComponent<T> where T : PointerManager<T>, new()
{
    /// <summary>Seconds between two back keys that count.</summary>
    const float timeEscapeInterval = 0.6f;

    public static Action<Vector3>? onMouseDown;
    public static Action<Vector3>? onMouseUp;

    /// <summary>In every frame while the pointer is held, with its place in the frame before.</summary>
    public static Action<Vector3>? onMousePress;

    /// <summary>In every frame in which the held pointer has moved.</summary>
    public static Action<Vector3>? onMouseDrag;
    public static Action? onEscape;

    bool buttonDown;
    Vector3 mousePosition;
    float timeEscape;

    static PointerManager() => App.Resetting += static () =>
    {
        (onMouseDown, onMouseUp, onMousePress, onMouseDrag) = (null, null, null, null);
        onEscape = null;
    };

    protected override void OnFrame()
    {
        if (Clock.Scale <= 0)
            return;
        UpdateMouseProcess();
        UpdateKeyProcess();
    }

    void UpdateMouseProcess()
    {
        var before = mousePosition;
        var now = new Vector3(Input.Pointer, 0);
        if (buttonDown && Input.WentUp(MouseButton.Left))
            Raise(onMouseUp, false, now);
        if (!buttonDown && Input.WentDown(MouseButton.Left)) // a quick hand presses again within the frame of the release
        {
            Raise(onMouseDown, true, now);
            if (!Input.IsHeld(MouseButton.Left))
                Raise(onMouseUp, false, now);
        }
        if (!Input.IsHeld(MouseButton.Left) || !buttonDown)
            return;

        onMousePress?.Invoke(mousePosition);
        mousePosition = now;
        if (now != before)
            onMouseDrag?.Invoke(now);
    }

    void Raise(Action<Vector3>? listeners, bool isDown, Vector3 place)
    {
        (buttonDown, mousePosition) = (isDown, place);
        listeners?.Invoke(place);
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
