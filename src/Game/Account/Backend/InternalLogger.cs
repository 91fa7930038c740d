namespace Cellora.Account;

/// <summary>Puts its owner's name before each line.</summary>
[Guarded(GuardFamily.Platform)]
sealed class InternalLogger(string logPrefix)
{
    public string LogPrefix { get; } = logPrefix;

    /// <summary>Failures are told all the same.</summary>
    public bool DisableLog { get; set; }

    public void Log(string message)
    {
        if (!DisableLog)
            R7NLogger.Log(MakeMessage(message));
    }

    /// <param name="alert">For what is a programmer's fault and not the network's.</param>
    public void LogError(string message, bool alert = false)
    {
        if (alert)
            Assertion.Check(false, MakeMessage(message));
        else
            R7NLogger.LogWarning(MakeMessage(message));
    }

    public string MakeMessage(string message) => $"{LogPrefix}::{message}";
}
