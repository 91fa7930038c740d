namespace Cellora;

/// <summary>The screen lock that is a single switch: one <see cref="Unlock"/> ends it, however often it was locked.</summary>
sealed class ScreenLock : CurtainLock<ScreenLock>
{
    static ScreenLock? holder;

    static ScreenLock() => App.Resetting += static () => holder = null;

    public ScreenLock(bool enableCurtain = false, string? message = null, bool enableIndicator = false)
        : base(enableCurtain, message, enableIndicator) => holder = this;

    public ScreenLock(string message) : this(true, message) { }

    /// <summary>This lock or the counted one is on, so the player can use no screen.</summary>
    public static bool IsAnyHeld => IsLock || ScreenMultiLock.IsLock;

    /// <summary>Somebody has locked for as long as they wait, and still does, though another may have freed the screen.</summary>
    public static bool IsAwaited => holder != null;

    /// <summary>Nothing while somebody else holds the lock: it is theirs to release.</summary>
    public static ScreenLock? IfFree(bool enableCurtain = false) => IsLock ? null : new(enableCurtain);

    public static void Unlock() => Unlock(0);

    protected override void Release()
    {
        if (holder == this)
            holder = null;
        Unlock();
    }
}
