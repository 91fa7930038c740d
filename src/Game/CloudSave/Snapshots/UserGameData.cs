using System.Globalization;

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

    /// <summary>A look at the daily puzzles is no progress, and a run of another day can't be finished any more.</summary>
    IEnumerable<(int Mode, string? Count)> RunsOfToday =>
        IsOfToday() ? (dailyAheadCounts ?? []).Index().Where(static run => run.Item != "0") : [];

    public static bool operator ==(UserGameData? a, UserGameData? b) => a is not null && b is not null
        && (a.packageClearCount, a.questClearCount, a.starCount, a.coinCount, a.gameCenterClearCount)
        == (b.packageClearCount, b.questClearCount, b.starCount, b.coinCount, b.gameCenterClearCount)
        && Same(a.dailyClearDates?.Order(StringComparer.Ordinal), b.dailyClearDates?.Order(StringComparer.Ordinal))
        && a.RunsOfToday.SequenceEqual(b.RunsOfToday);

    public static bool operator !=(UserGameData? a, UserGameData? b) => !(a == b);

    /// <summary>Otherwise the counts are those of another day.</summary>
    public bool IsOfToday() => dailyNotiBadge == Clock.Now.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    public override string? ToJsonStr() => SimpleJsonConverter.Serialize(this);

    public override bool Equals(object? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => 0;

    static bool Same(IEnumerable<string?>? a, IEnumerable<string?>? b) =>
        a is null ? b is null : b is not null && a.SequenceEqual(b);
}
