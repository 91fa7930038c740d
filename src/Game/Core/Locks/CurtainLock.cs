namespace Cellora;

/// <summary>
/// Keeps the player from touching anything while the game waits. As an object it locks until it is disposed.
/// </summary>
/// <typeparam name="T">The kind of lock. Each has its own count and its own curtain, so two may lie over the screen.</typeparam>
[Guarded(GuardFamily.Utility)]
abstract class CurtainLock<T> : IDisposable where T : CurtainLock<T>
{
    static IndicatorWithMessage? indicator;

    bool isHeld = true;

    static CurtainLock() => App.Resetting += () => (indicator, LockCount) = (null, 0);

    protected CurtainLock(bool enableCurtain, string? message, bool enableIndicator) => Lock(enableCurtain, message, enableIndicator);

    public static bool IsLock => LockCount > 0;

    public static string Text
    {
        get => Indicator.Text;
        set => Indicator.Text = value;
    }

    protected static int LockCount { get; private set; }

    static IndicatorWithMessage Indicator => indicator ??= Scenes.Keep(new IndicatorWithMessage());

    /// <param name="enableCurtain">Darkens the screen and shows the message.</param>
    /// <param name="message">"Loading..." unless it says something else.</param>
    /// <param name="enableIndicator">Shows that something goes on even without the curtain, which always does.</param>
    public static void Lock(bool enableCurtain = false, string? message = null, bool enableIndicator = false)
    {
        if (Debugger.EnableLocalLog)
            Debugger.Verbose($"@@ {typeof(T).Name} Called! @@\n{CallStack.Callers}");
        LockCount++;
        Indicator.Show(enableCurtain, message, enableIndicator);
    }

    public static void Lock(string message) => Lock(true, message);

    public void Dispose()
    {
        if (isHeld)
            Release();
        isHeld = false; // a second call must not release somebody else's lock
    }

    protected abstract void Release();

    /// <summary>The curtain goes with the last lock.</summary>
    protected static void Unlock(int left)
    {
        if (Debugger.EnableLocalLog)
            Debugger.Verbose($"@@ {typeof(T).Name} Unlock @@");
        LockCount = left;
        if (left == 0)
            Indicator.Hide();
    }
}
