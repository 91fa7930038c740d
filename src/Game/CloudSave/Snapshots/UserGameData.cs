namespace Cellora.CloudSave;

/// <summary>The progress at a glance, and the state of the daily puzzles. "==" compares the content.</summary>
sealed class UserGameData : DataObjectBase
{
    // These four are only shown and compared. The other snapshots hold what they count.
    public int packageClearCount;
    public int questClearCount;
    public int starCount;
    public int coinCount;

    /// <summary>The day on which the daily puzzles were last looked at.</summary>
    public string? dailyNotiBadge;

    /// <summary>Each mode's latest clear, such as "Daily1:2026-03-14", in any order.</summary>
    public string?[]? dailyClearDates;

    /// <summary>In the order of <see cref="IDailyCounters"/>.</summary>
    public string?[]? dailyAheadCounts;
    public int gameCenterClearCount;

    public static bool operator ==(UserGameData? a, UserGameData? b) => a is not null && b is not null
        && (a.packageClearCount, a.questClearCount, a.starCount, a.coinCount, a.dailyNotiBadge, a.gameCenterClearCount)
        == (b.packageClearCount, b.questClearCount, b.starCount, b.coinCount, b.dailyNotiBadge, b.gameCenterClearCount)
        && Same(a.dailyClearDates?.Order(StringComparer.Ordinal), b.dailyClearDates?.Order(StringComparer.Ordinal))
        && Same(a.dailyAheadCounts, b.dailyAheadCounts);

    public static bool operator !=(UserGameData? a, UserGameData? b) => !(a == b);

    public override string? ToJsonStr() => SimpleJsonConverter.Serialize(this);

    public override bool Equals(object? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => 0;

    static bool Same(IEnumerable<string?>? a, IEnumerable<string?>? b) =>
        a is null ? b is null : b is not null && a.SequenceEqual(b);
}
