using System.Diagnostics;

namespace Cellora.Gallery;

/// <summary>A wall clock that moves only when told to.</summary>
public sealed class TestTime : TimeProvider
{
    readonly Stopwatch running = new();
    DateTimeOffset now = new(2026, 1, 1, 12, 0, 0, TimeSpan.Zero);

    /// <summary>Moves the calendar, also backwards, as setting a computer's clock does: no time passes by it.</summary>
    public TimeSpan Ahead { get; set; }

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public override long GetTimestamp() => (now + running.Elapsed).Ticks;

    public override DateTimeOffset GetUtcNow() => now + running.Elapsed + Ahead;

    public void Advance(double seconds) => now = now.AddSeconds(seconds);

    public void Set(DateTimeOffset time) => now = time;

    /// <summary>From now on it keeps pace with the real one, for a person who watches.</summary>
    public void LetRun() => running.Start();
}
