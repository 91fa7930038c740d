/*
 * Passes application pauses on to the registered loggers. Register and Unregister both attach the
 * one CommonLoggerManager to the application's events, and its callbacks lead back to the static
 * methods here. After a quit both do nothing, until App.Resetting clears the list and the flag.
 */
namespace Cellora.Analytics;

/// <summary>Tells the loggers of pauses, until the game ends. It holds them: one that is done has to unregister.</summary>
[Guarded(GuardFamily.Utility)]
static class CommonLogEventSender
{
    static readonly List<ICommonLogger> loggers = [];
    static readonly CommonLoggerManager commonLoggerManager = new();
    static bool isQuit;

    static CommonLogEventSender() => App.Resetting += () =>
    {
        loggers.Clear();
        isQuit = false;
    };

    public static void Register(ICommonLogger logger)
    {
        if (CheckCommonLoggerManager())
            loggers.Add(logger);
    }

    public static void Unregister(ICommonLogger logger)
    {
        if (CheckCommonLoggerManager())
            loggers.Remove(logger);
    }

    /// <summary>
    /// False once the game has quit; callers must then leave the list alone, and the manager isn't
    /// attached again.
    /// </summary>
    static bool CheckCommonLoggerManager()
    {
        if (!isQuit)
            ApplicationEventHelper.AddListener(commonLoggerManager);
        return !isQuit;
    }

    static void SendOnApplicationPause(bool isPaused)
    {
        // Loops over a copy, since a logger that unregisters while it is told would change the
        // list and make the loop throw.
        foreach (var logger in loggers.ToArray())
            Tell(logger, isPaused);
    }

    /// <summary>Guarded by itself, so that a logger that fails holds up no other.</summary>
    static void Tell(ICommonLogger logger, bool isPaused) => logger.OnApplicationPause(isPaused);

    static void SendOnApplicationQuit()
    {
        // Set before the listener is removed, so that a later Register can't attach it again.
        isQuit = true;
        ApplicationEventHelper.RemoveListener(commonLoggerManager);
    }

    sealed class CommonLoggerManager : IApplicationEventListener
    {
        public int CallbackOrder => 0;

        public void OnApplicationFocus(bool focused) { }

        public void OnApplicationPause(bool paused)
        {
            Debugger.Verbose($"OnApplicationPause : CustomLoggerManager : {paused}");
            SendOnApplicationPause(paused);
        }

        public void OnApplicationQuit() => SendOnApplicationQuit();
    }
}
