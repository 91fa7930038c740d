namespace Cellora.Services;

/// <summary>The lines of the remote settings. The game goes on without them, so their errors are only warnings.</summary>
static class InternalLog
{
    public static void Verbose(string message) => R7NLogger.Log("R7NRemoteConfig.Log::" + message);

    public static void Error(string message) => R7NLogger.LogWarning("R7NRemoteConfig.Error::" + message);

    public static void Assert(bool condition, string message) => Assertion.Check(condition, "R7NRemoteConfig.Assert::" + message);
}
