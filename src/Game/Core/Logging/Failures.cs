namespace Cellora;

/// <summary>
/// Tells of every error, failed assertion and swallowed exception, whatever the log level and the player's consent. Only tests
/// listen: the game goes on after all of these, and a test must not.
/// </summary>
static class Failures
{
    static Failures() => App.Resetting += () => Happened = null;

    /// <summary>Raised on the thread that failed.</summary>
    public static event Action<string>? Happened;

    public static void Tell(object failure) => Happened?.Invoke($"{failure}");
}
