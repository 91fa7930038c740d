using System.Numerics;

namespace Cellora;

/// <summary>
/// Tells what the first finger does, in pixels of the screen, and when the back key is pressed. While game time stands still it sees
/// nothing.
/// </summary>
[Guarded(GuardFamily.Utility)]
public sealed class InputManager : SingletonComponent<InputManager>
{
    /// <summary>Game time between two accepted back keys.</summary>
    const float TimeEscapeInterval = 0.6f;

    bool buttonDown;
    Vector3 mousePosition;
    float timeEscape;

    static InputManager() => App.Resetting += () => (onMouseDown, onMouseUp, onMousePress, onMouseDrag, onEscape) = (null, null, null, null, null);

    public static event Action<Vector3>? onMouseDown;
    public static event Action<Vector3>? onMouseUp;

    /// <summary>Raised in every frame of a press, with the place of the frame before.</summary>
    public static event Action<Vector3>? onMousePress;

    /// <summary>Raised when a held finger has moved.</summary>
    public static event Action<Vector3>? onMouseDrag;

    public static event Action? onEscape;

    protected override void OnFrame()
    {
        if (Clock.Scale <= 0)
            return;
        UpdateMouseProcess();
        UpdateKeyProcess();
    }

    void UpdateMouseProcess()
    {
        if (Input.Touches is not [var touch, ..])
            return;

        var before = mousePosition;
        var now = new Vector3(touch.Position, 0);
        if (Input.WentDown(MouseButton.Left) && !buttonDown)
        {
            (buttonDown, mousePosition) = (true, now);
            onMouseDown?.Invoke(now);
        }
        if (Input.WentUp(MouseButton.Left) && buttonDown)
        {
            (buttonDown, mousePosition) = (false, now);
            onMouseUp?.Invoke(now);
        }
        if (Input.IsHeld(MouseButton.Left) && buttonDown)
        {
            onMousePress?.Invoke(mousePosition);
            mousePosition = now;
            if (now != before)
                onMouseDrag?.Invoke(now);
        }
    }

    void UpdateKeyProcess()
    {
        if (!Input.WentBack || Clock.Time - timeEscape <= TimeEscapeInterval)
            return;
        timeEscape = Clock.Time;
        onEscape?.Invoke();
    }
}
