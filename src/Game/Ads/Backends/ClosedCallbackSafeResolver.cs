using System.Globalization;

namespace Cellora.Ads;

/// <summary>
/// Makes up for a close that the ad network never reports, which would leave the game locked. On a phone an ad sends the game
/// into the background, so the close is due shortly after the return. Without a return it is due when the game has been in front
/// for a good while with no ad over it.
/// </summary>
[Guarded(GuardFamily.Platform)]
abstract class ClosedCallbackSafeResolver<TSelf, TResult> : Singleton<TSelf>, IApplicationEventListener
    where TSelf : ClosedCallbackSafeResolver<TSelf, TResult>, new()
{
    const float PatienceWithoutReturn = 10;

    Action? close;
    bool registered;
    float delay;
    float patience;
    float waited;

    public int CallbackOrder => 0;

    /// <param name="result">What the callback gets in place of the network's word.</param>
    /// <param name="delay">Seconds that the network is given after the return.</param>
    public static void SetCallback(Action<TResult> callback, TResult result, float delay)
    {
        var resolver = Instance;
        if (resolver.registered)
        {
            Log("SetCallback already registered");
            return;
        }
        Log(string.Create(CultureInfo.InvariantCulture, $"SetCallback registered, delay:{delay}f"));
        Assertion.Check(resolver.close == null, $"{typeof(TSelf).Name}.SetCallback _cachedCallback already registered");
        (resolver.close, resolver.delay) = (() => callback(result), delay);
        (resolver.patience, resolver.waited) = (PatienceWithoutReturn, 0);
        resolver.Register();
        resolver.Resolve(resolver.close).Forget();
    }

    /// <summary>The show has ended, by whoever's word.</summary>
    public static void SetResolved()
    {
        Log("SetResolved");
        Instance.close = null;
        if (Instance.registered)
            Instance.UnRegister();
    }

    public void OnApplicationPause(bool paused)
    {
        Log($"OnApplicationPause paused:{paused}");
        if (paused)
            return;
        Log("Resolve wait");
        (patience, waited) = (delay, 0);
        UnRegister();
    }

    public void OnApplicationFocus(bool focused) { }

    public void OnApplicationQuit() { }

    static void Log(string msg) => R7NLogger.Log($"{typeof(TSelf).Name}.{msg}");

    void Register()
    {
        Log("Register");
        ApplicationEventHelper.AddListener(this);
        registered = true;
    }

    void UnRegister()
    {
        Log("UnRegister");
        ApplicationEventHelper.RemoveListener(this);
        registered = false;
    }

    async Task Resolve(Action watched)
    {
        await Frames.Until(() => close != watched || HasWaitedEnough());
        if (close != watched)
            return;
        Log("Resolve wait done");
        SetResolved();
        watched();
    }

    /// <summary>An ad in the game's own window is still there after a return: minimising it must not earn the reward.</summary>
    bool HasWaitedEnough()
    {
        var isInFront = !App.IsPaused && !AdManager.IsAdInGameWindow;
        waited = isInFront ? waited + Math.Min(Clock.UnscaledDelta, Clock.LongestFrame) : 0;
        return waited >= patience;
    }
}
