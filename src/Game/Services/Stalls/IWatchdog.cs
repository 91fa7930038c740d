namespace Cellora.Services;

/// <summary>Notices when the game stops responding. Times are seconds.</summary>
interface IWatchdog
{
    float Timeout { get; set; }

    void StartWatchdog(float timeout);

    /// <summary>What is known of the last stall; empty when there was none.</summary>
    string GetStacktrace();
}
