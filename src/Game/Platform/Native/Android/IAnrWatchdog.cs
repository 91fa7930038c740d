namespace Cellora;

/// <summary>
/// The plugin that watches the game's main thread on Android phones. The methods have its names, times are milliseconds.
/// </summary>
interface IAnrWatchdog
{
    void setContext(IActivity activity);

    void startWatchdog(long timeout);

    void setTimeout(long timeout);

    /// <summary>Of the last stall.</summary>
    string? getStacktrace();
}
