namespace Cellora.Playing;

/// <summary>The real clock on another day, and in the same zone wherever the machine stands.</summary>
sealed class ShiftedTime : TimeProvider
{
    /// <summary>Every journey begins on this Tuesday morning, far from any season, weekend and midnight.</summary>
    static readonly DateTimeOffset departure = new(2026, 5, 12, 10, 0, 0, TimeSpan.Zero);

    public static TimeSpan ToDeparture => departure - System.GetUtcNow();

    public TimeSpan Ahead { get; set; }

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + Ahead;
}
