namespace Cellora;

/// <summary>
/// Does something again and again in game time. A loop of delays would do as well, but each delay that ends wakes a window at
/// rest, and these beats go on for the whole run.
/// </summary>
static class Heartbeat
{
    /// <summary>The first beat is at once; the last is the one that answers false.</summary>
    public static Task While(Func<bool> beat, float seconds)
    {
        var next = Clock.Time + seconds;
        return !beat() ? Task.CompletedTask : Frames.Until(() =>
        {
            if (Clock.Time < next)
                return false;
            next = Clock.Time + seconds;
            return !beat();
        });
    }

    public static Task Forever(Action beat, float seconds) => While(() =>
    {
        beat();
        return true;
    }, seconds);
}
