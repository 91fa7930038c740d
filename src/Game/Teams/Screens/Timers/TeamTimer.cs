namespace Cellora.Teams;

/// <summary>A stretch of time by the server's clock, in UTC.</summary>
sealed class TeamTimer(DateTime startTime, DateTime destTime)
{
    public TeamTimer(DateTime destTime) : this(GetCurrentTime(), destTime) { }

    public DateTime StartTime { get; private set; } = startTime;
    public DateTime DestTime { get; private set; } = destTime;

    /// <summary>Also before it has begun.</summary>
    public bool IsDone => GetCurrentTime() is var now && (now < StartTime || now > DestTime);

    public TimeSpan Span => DestTime - GetCurrentTime();

    public static DateTime GetCurrentTime() => DateTimeWrapper.NowUtc;

    /// <summary>Starts it again from now.</summary>
    public void Update(DateTime newDestTime) => (StartTime, DestTime) = (GetCurrentTime(), newDestTime);
}
