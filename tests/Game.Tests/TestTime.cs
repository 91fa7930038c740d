/*
 * Derives UTC time and timestamps from one field, so both move together and stand still between
 * calls.
 */
namespace Cellora.Game.Tests;

/// <summary>A wall clock that moves only when told to.</summary>
public sealed class TestTime : TimeProvider
{
    DateTimeOffset now = new(2026, 1, 1, 12, 0, 0, TimeSpan.Zero);

    /// <summary>
    /// Must fit GetTimestamp, which returns ticks; another frequency would distort elapsed times.
    /// </summary>
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public override long GetTimestamp() => now.Ticks;

    public override DateTimeOffset GetUtcNow() => now;

    public void Advance(double seconds) => now = now.AddSeconds(seconds);

    public void Set(DateTimeOffset time) => now = time;
}
