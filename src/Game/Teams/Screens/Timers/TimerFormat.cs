namespace Cellora.Teams;

enum TimerFormat
{
    Default,
    Event,
    Bundle,
    Reward,
    Heart,
}
