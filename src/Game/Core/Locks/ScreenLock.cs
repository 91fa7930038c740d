namespace Cellora;

/// <summary>The screen lock that is a single switch: one <see cref="Unlock"/> ends it, however often it was locked.</summary>
sealed class ScreenLock : CurtainLock<ScreenLock>
{
    public ScreenLock(bool enableCurtain = false, string? message = null, bool enableIndicator = false)
        : base(enableCurtain, message, enableIndicator) { }

    public ScreenLock(string message) : this(true, message) { }

    /// <summary>Nothing while somebody else holds the lock: it is theirs to release.</summary>
    public static ScreenLock? IfFree(bool enableCurtain = false) => IsLock ? null : new(enableCurtain);

    public static void Unlock() => Unlock(0);

    protected override void Release() => Unlock();
}
