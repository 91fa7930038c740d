namespace Cellora;

/// <summary>
/// Like <see cref="ScreenLock"/>, but counted: the screen is free again when everybody has released it. It looks as the latest
/// lock asked.
/// </summary>
[Guarded(GuardFamily.Utility)]
public sealed class ScreenMultiLock : IDisposable
{
    static IndicatorWithMessage? indicator;
    static int lockCount;

    bool isHeld = true;

    static ScreenMultiLock() => App.Resetting += () => (indicator, lockCount) = (null, 0);

    public ScreenMultiLock(bool enableCurtain = false, string? message = null, bool enableIndicator = false) =>
        Lock(enableCurtain, message, enableIndicator);

    public ScreenMultiLock(string message) => Lock(message);

    public static bool IsLock => lockCount > 0;

    public static string Text
    {
        get => Indicator.Text;
        set => Indicator.Text = value;
    }

    static IndicatorWithMessage Indicator => indicator ??= Scenes.Keep(new IndicatorWithMessage());

    public static void Lock(bool enableCurtain = false, string? message = null, bool enableIndicator = false)
    {
        if (Debugger.EnableLocalLog)
            Debugger.Verbose($"@@ ScreenMultiLock Called! @@\n{CallStack.Callers}");
        lockCount++;
        Indicator.Show(enableCurtain, message, enableIndicator);
    }

    public static void Lock(string message) => Lock(true, message);

    public static void Unlock()
    {
        if (Debugger.EnableLocalLog)
            Debugger.Verbose("@@ ScreenMultiLock Unlock @@");
        if (lockCount == 0)
            Debugger.Log("Cannot Unlock: check your Lock,Unlock pair");
        else if (--lockCount == 0)
            Indicator.Hide();
    }

    public void Dispose()
    {
        if (isHeld)
            Unlock();
        isHeld = false; // a second call must not release somebody else's lock
    }
}
