using System.Numerics;

namespace Cellora;

/// <summary>
/// Turns the pointer into touches and Escape into the back key, for whoever listens. All positions are pixels. Nothing is told while the
/// game stands still.
/// </summary>
[Guarded]
public sealed class InputManagerWithStylusPen : SingletonComponent<InputManagerWithStylusPen>
{
    /// <summary>Seconds between two back keys that count.</summary>
    public const float timeEscapeInterval = 0.6f;

    const float StandsStill = 9.99999944e-11f;

    public static Action<Vector3>? onMouseDown;
    public static Action<Vector3>? onMouseUp;

    /// <summary>In every frame while the pointer is held.</summary>
    public static Action<Vector3>? onMousePress;

    /// <summary>In every frame in which the held pointer has moved.</summary>
    public static Action<Vector3>? onMouseDrag;
    public static Action? onEscape;

    bool buttonDown;
    Vector3 mousePosition;
    float timeEscape;

    static InputManagerWithStylusPen() => App.Resetting += static () =>
    {
        (onMouseDown, onMouseUp, onMousePress, onMouseDrag) = (null, null, null, null);
        onEscape = null;
    };

    [NonTryCatchable]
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
        if (Input.WentDown(MouseButton.Left) && !buttonDown)
        {
            (buttonDown, mousePosition) = (true, now);
            onMouseDown?.Invoke(mousePosition);
        }
        if (Input.WentUp(MouseButton.Left) && buttonDown)
        {
            (buttonDown, mousePosition) = (false, now);
            onMouseUp?.Invoke(mousePosition);
        }
        if (!Input.IsHeld(MouseButton.Left) || !buttonDown)
            return;

        onMousePress?.Invoke(mousePosition);
        mousePosition = now;
        if (Vector3.DistanceSquared(before, now) >= StandsStill)
            onMouseDrag?.Invoke(mousePosition);
    }

    void UpdateKeyProcess()
    {
        if (!Input.WentBack || Clock.Time - timeEscape <= timeEscapeInterval)
            return;
        timeEscape = Clock.Time;
        onEscape?.Invoke();
    }
}
