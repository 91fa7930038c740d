namespace Cellora.Gallery;

/// <summary>
/// A stretch of wild play: hands out the events one by one, and after each looks whether all still holds. Whoever drives the
/// game calls <see cref="WildWatch.Begin"/> at each of its starts, and carries an event out before he asks for the next.
/// </summary>
sealed class WildRun(int seed)
{
    /// <summary>At most so many events lie between two tries of the way home.</summary>
    const int LongestOuting = 500;
    const int Remembered = 40;

    readonly Queue<(int Number, string Screen, WildEvent Event)> latest = [];
    readonly HashSet<string> leftByEscape = [];

    public WildPlayer Player { get; } = new(seed);

    public WildWatch Watch { get; } = new();

    public int Count { get; private set; }

    /// <summary>At least so many, and then those that lead back to the title page.</summary>
    /// <exception cref="WildFailure">Something does not hold.</exception>
    public IEnumerable<WildEvent> Events(int count)
    {
        while (Count < count)
            foreach (var next in Outing(Math.Min(LongestOuting, count - Count)).Concat(WayHome.Events()))
            {
                latest.Enqueue((++Count, WildWatch.ScreenOnTop, next));
                if (latest.Count > Remembered)
                    latest.Dequeue();
                yield return next;
                Watch.Check();
            }
    }

    /// <summary>For the message of a failure.</summary>
    public string Describe() => FormattableString.Invariant($"Seed {seed}, event {Count}, on {Clock.Now:s}. The last events:\n")
        + string.Concat(latest.Select(static line => $"  {line.Number} on {line.Screen}: {line.Event}\n"))
        + $"Now on {WildWatch.ScreenOnTop}. {Sight.Describe()}";

    /// <summary>It ends early on a screen from which the way home is still untried.</summary>
    IEnumerable<WildEvent> Outing(int events)
    {
        foreach (var next in Player.Events().Take(events))
        {
            yield return next;
            if (Count % 2 == 0 && leftByEscape.Add(WildWatch.ScreenOnTop))
                yield break;
        }
    }
}
