namespace Cellora.Analytics;

/// <summary>A logger that wants to hear of pauses; see <see cref="CommonLogEventSender"/>.</summary>
interface ICommonLogger
{
    void OnApplicationPause(bool isPaused);
}
