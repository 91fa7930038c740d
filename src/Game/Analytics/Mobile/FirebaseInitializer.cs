namespace Cellora.Analytics;

/// <summary>
/// Stands before the mobile analytics service. Calls wait until it is known whether the device has the service; then they run, or
/// are dropped.
/// </summary>
[Guarded(GuardFamily.Platform)]
static partial class FirebaseInitializer
{
    static Action? setUserPropertyAfterInit;
    static Action? onFinishInitialize;

    static FirebaseInitializer() => App.Resetting += () =>
    {
        (setUserPropertyAfterInit, onFinishInitialize, OnTokenReceived) = (null, null, null);
        (FinishedCheckFirebase, CheckAndFixedFirebase, Type) = (false, false, FirebaseType.Mock);
        (OnMessageReceived, FirebaseDeviceToken) = (null, null);
    };

    /// <summary>The device's token for push messages.</summary>
    public static event Action<object?, string>? OnTokenReceived;

    /// <summary>The check has ended, whatever it found.</summary>
    public static bool FinishedCheckFirebase { get; private set; }

    /// <summary>The service may be called.</summary>
    public static bool CheckAndFixedFirebase { get; private set; }

    public static void InvokeWithInitSafety(Action action) => RunOrKeep(action, ref onFinishInitialize);

    public static void SetUserPropertyWithInitSafety(string key, string value) => RunOrKeep(() =>
    {
        R7NLogger.Log($"FirebaseInitializer.SetUserPropertyWithInitSafety::key: {key}, value: {value}");
        IMobileAnalytics.Current.SetUserProperty(key, value);
    }, ref setUserPropertyAfterInit);

    /// <summary>Called once, when the check has ended.</summary>
    public static void FinishCheck(bool isAvailable)
    {
        (FinishedCheckFirebase, CheckAndFixedFirebase) = (true, isAvailable);
        SafeInvoke(() => IMobileAnalytics.Current.SetUserId(Profile.VID));
        PublishOnFinishInitEvents();
    }

    public static void PublishToken(object? sender, string token) => OnTokenReceived.Raise(sender, token);

    /// <summary>User properties first, so that the events are counted with them.</summary>
    static void PublishOnFinishInitEvents()
    {
        var waiting = setUserPropertyAfterInit + onFinishInitialize;
        (setUserPropertyAfterInit, onFinishInitialize) = (null, null);
        waiting.Each(SafeInvoke);
    }

    static void RunOrKeep(Action action, ref Action? waiting)
    {
        if (FinishedCheckFirebase)
            SafeInvoke(action);
        else
            waiting += action;
    }

    static void SafeInvoke(Action? action)
    {
        if (CheckAndFixedFirebase)
            action?.Invoke();
    }
}
