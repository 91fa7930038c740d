namespace Cellora.Teams;

/// <summary>How the time that is left is written: see <see cref="LocalTimerManager.ToString"/>.</summary>
enum TimerFormat
{
    Default,
    Event,
    Bundle,
    Reward,
    Heart,
}
