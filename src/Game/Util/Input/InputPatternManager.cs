/*
 * Gathers the circles that a press passes through into a string of digits, and on release runs the
 * callback registered under exactly that string. InputManager's events drive it: down starts a new
 * pattern, drag extends it and up looks it up. The digits come from PatternIndex, which lays the
 * circles over the camera's view.
 */
using System.Numerics;

namespace Cellora;

/// <summary>
/// Recognises what a finger draws over nine unseen circles, numbered like a keypad: down the left and along the bottom is "74123".
/// </summary>
sealed class InputPatternManager : SingletonComponent<InputPatternManager>
{
    const int Outside = -1;

    public Camera? viewCamera;

    readonly Dictionary<string, Action> map = [];
    /// <summary>
    /// The circle visited last. It stays while the finger crosses a gap, and is Outside as long as
    /// the press hasn't begun in a circle.
    /// </summary>
    int patternIndex = Outside;
    string pattern = "";

    /// <summary>The first callback of a pattern stays.</summary>
    [Guarded(GuardFamily.Utility)]
    public static void RegisterPattern(string pattern, Action callback)
    {
        if (AreGiven(pattern, callback))
            Instance.map.TryAdd(pattern, callback);
    }

    [Guarded(GuardFamily.Utility)]
    public static void UnRegisterPattern(string pattern, Action callback)
    {
        // Comparing the callback keeps a caller whose registration was turned down from removing
        // somebody else's.
        if (AreGiven(pattern, callback) && Instance.map.GetValueOrDefault(pattern) == callback)
            Instance.map.Remove(pattern);
    }

    /// <summary>The number of the circle at a place on the screen; negative between them.</summary>
    [Guarded(GuardFamily.Utility)]
    public int PatternIndex(Vector3 position)
    {
        var camera = IsAlive(viewCamera) ? viewCamera : Camera.Main!; // this outlives the scene that it began in
        // The point is measured from the middle of the view, so it runs from -half to half on both
        // axes.
        var (point, half) = (camera.ScreenToWorld(position.AsVector2()) - camera.View.Center, camera.View.Size / 2);
        var (column, row) = (Third(point.X, half.X), Third(point.Y, half.Y));
        // Two thirds of half is the middle of an outer third.
        var centre = new Vector2(column, row) * half * 2 / 3;
        // Column -1 and row 1 give 3 - 1 + 5 = 7. With a half size of 9 by 6, that circle lies at
        // (-6, 4) with a radius of 1.5.
        return Vector2.Distance(centre, point) < (half.X + half.Y) / 10 ? 3 * row + column + 5 : Outside;
    }

    protected override void OnStarted()
    {
        Subscribe(() => InputManager.onMouseDown += OnMouseDown, () => InputManager.onMouseDown -= OnMouseDown);
        Subscribe(() => InputManager.onMouseDrag += OnMouseDrag, () => InputManager.onMouseDrag -= OnMouseDrag);
        Subscribe(() => InputManager.onMouseUp += OnMouseUp, () => InputManager.onMouseUp -= OnMouseUp);
    }

    void OnMouseDown(Vector3 position)
    {
        (patternIndex, pattern) = (Outside, "");
        Visit(PatternIndex(position));
    }

    void OnMouseDrag(Vector3 position)
    {
        // A press that began between the circles draws nothing, even if it enters one later.
        if (patternIndex > 0)
            Visit(PatternIndex(position));
    }

    void OnMouseUp(Vector3 position)
    {
        // Letting go between the circles drops the pattern.
        if (patternIndex > 0 && PatternIndex(position) > 0)
            map.GetValueOrDefault(pattern)?.Invoke();
    }

    void Visit(int index)
    {
        // Resting in a circle counts once, but coming back to it after another adds its digit
        // again, as in "121".
        if (index > 0 && index != patternIndex)
            (patternIndex, pattern) = (index, pattern + index);
    }

    static int Third(float place, float half) => place < -half / 3 ? -1 : place >= half / 3 ? 1 : 0;

    static bool AreGiven(string? pattern, Action? callback)
    {
        Debugger.Assert(!string.IsNullOrEmpty(pattern));
        Debugger.Assert(callback != null);
        return !string.IsNullOrEmpty(pattern) && callback != null;
    }
}
