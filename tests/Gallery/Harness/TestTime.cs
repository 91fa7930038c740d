using System.Diagnostics;

namespace Cellora.Gallery;

/// <summary>A wall clock that moves only when told to.</summary>
public sealed class TestTime : TimeProvider
{
    readonly Stopwatch running = new();
    DateTimeOffset now = new(2026, 1, 1, 12, 0, 0, TimeSpan.Zero);

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public override long GetTimestamp() => GetUtcNow().Ticks;

    public override DateTimeOffset GetUtcNow() => now + running.Elapsed;

    public void Advance(double seconds) => now = now.AddSeconds(seconds);

    public void Set(DateTimeOffset time) => now = time;

    /// <summary>From now on it keeps pace with the real one, for a person who watches.</summary>
    public void LetRun() => running.Start();
}
