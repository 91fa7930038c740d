namespace Cellora;

// Calls of others' code, which may fail without any harm to the caller.
partial class Platform
{
    public static void SafeCallback(Action? func) => func?.Invoke();

    public static void SafeCallback<T>(Action<T>? func, T param) => func?.Invoke(param);

    public static void SafeCallback<T1, T2>(Action<T1, T2>? func, T1 param1, T2 param2) => func?.Invoke(param1, param2);

    /// <summary>Asks the player. The callback is called exactly once, with true for the positive button.</summary>
    public static void SystemAlert(
        string title, string message, string positiveButton, string? negativeButton, Action<bool>? callback)
    {
        Missing.Check(title, nameof(Platform));
        Missing.Check(message, nameof(Platform));
        Missing.Check(positiveButton, nameof(Platform));
        NativeInterface.SystemAlert(title, message, positiveButton, negativeButton, callback);
    }

    /// <summary>Tells everything in the loaded scenes that is active and wants to hear messages.</summary>
    public static void BroadcastMessage(string msg, object? param)
    {
        foreach (var receiver in Scenes.FindAll<IMessageReceiver>())
            SafeCallback(receiver.OnMessage, msg, param);
    }

    /// <summary>
    /// Says that the player is about to leave the game for a known reason. His next return is not taken for a new visit then.
    /// </summary>
    public static void SetRecoverPoint(string name)
    {
        Assertion.Check(!string.IsNullOrEmpty(name), "Platform.SetRecoverPoint is null or empty");
        PlatformContext.Instance?.RecoverPoint = name;
    }
}
