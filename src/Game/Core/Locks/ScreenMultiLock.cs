namespace Cellora;

/// <summary>
/// The screen lock that is counted: the screen is free again when everybody has released it. It looks as the latest lock asked.
/// </summary>
sealed class ScreenMultiLock : CurtainLock<ScreenMultiLock>
{
    public ScreenMultiLock(bool enableCurtain = false, string? message = null, bool enableIndicator = false)
        : base(enableCurtain, message, enableIndicator) { }

    public ScreenMultiLock(string message) : this(true, message) { }

    public static void Unlock()
    {
        if (IsLock)
            Unlock(LockCount - 1);
        else
            Debugger.Log("Cannot Unlock: check your Lock,Unlock pair");
    }

    protected override void Release() => Unlock();
}
