namespace Cellora;

/// <summary>Leads from one popup to another.</summary>
static class BlockPopupTransition
{
    const float HalfTime = 0.35f;

    static readonly TransitionCover cover =
        new("[HexagonPopupSpotlight]", DrawOrder.PopupTransition, Hole.Hexagon) { IsUnscaled = true, CatchesPointer = true };

    static BlockPopupTransition() => App.Resetting += () => (IsRunning, IsClosed) = (false, false);

    public static bool IsRunning { get; private set; }

    /// <summary>For the callback: the player sees nothing of what it changes.</summary>
    public static bool IsClosed { get; private set; }

    /// <summary>
    /// Closes the hexagon, runs the callback behind it and opens it again. While one plays, the callback runs at once.
    /// </summary>
    public static void PopupAnimation(Action? callback)
    {
        if (IsRunning)
            SafeInvoke(callback);
        else
            Play(callback).Forget();
    }

    /// <summary>Closes the popup on top and shows this one in its place.</summary>
    public static void CloseThenShow(string popupName, object? param = null, Action<object?>? closeCallback = null)
    {
        PopupManager.Close();
        PopupManager.Show(popupName, param, closeCallback);
    }

    [Guarded]
    public static void SafeInvoke(Action? callback) => callback?.Invoke();

    static async Task Play(Action? callback)
    {
        IsRunning = true;
        try
        {
            using var backKey = new EscapeLock(); // the cover keeps only the pointer away
            await PlayHalf(cover.Close);
            IsClosed = true;
            SafeInvoke(callback);
            IsClosed = false;
            await PlayHalf(cover.Open);
        }
        finally { IsRunning = false; }
    }

    [Guarded]
    static async Task PlayHalf(Func<float, Task> half) => await half(HalfTime);
}
