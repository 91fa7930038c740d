namespace Cellora;

/// <summary>
/// Keeps the player from touching anything while the game waits. It is a single switch: one <see cref="Unlock"/> ends it, however
/// often it was locked. As an object it locks until it is disposed.
/// </summary>
[Guarded(GuardFamily.Utility)]
public sealed class ScreenLock : IDisposable
{
    static IndicatorWithMessage? indicator;

    bool isHeld = true;

    static ScreenLock() => App.Resetting += () => (indicator, IsLock) = (null, false);

    public ScreenLock(bool enableCurtain = false, string? message = null, bool enableIndicator = false) =>
        Lock(enableCurtain, message, enableIndicator);

    public ScreenLock(string message) => Lock(message);

    public static bool IsLock { get; private set; }

    public static string Text
    {
        get => Indicator.Text;
        set => Indicator.Text = value;
    }

    static IndicatorWithMessage Indicator => indicator ??= Scenes.Keep(new IndicatorWithMessage());

    /// <param name="enableCurtain">Darkens the screen and shows the message.</param>
    /// <param name="message">"Loading..." unless it says something else.</param>
    /// <param name="enableIndicator">Shows that something goes on even without the curtain, which always does.</param>
    public static void Lock(bool enableCurtain = false, string? message = null, bool enableIndicator = false)
    {
        if (Debugger.EnableLocalLog)
            Debugger.Verbose($"@@ ScreenLock Called! @@\n{CallStack.Callers}");
        IsLock = true;
        Indicator.Show(enableCurtain, message, enableIndicator);
    }

    public static void Lock(string message) => Lock(true, message);

    public static void Unlock()
    {
        if (Debugger.EnableLocalLog)
            Debugger.Verbose("@@ ScreenLock Unlock @@");
        IsLock = false;
        Indicator.Hide();
    }

    public void Dispose()
    {
        if (isHeld)
            Unlock();
        isHeld = false; // a second call must not release somebody else's lock
    }
}
