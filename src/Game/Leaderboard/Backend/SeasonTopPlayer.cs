namespace Cellora.Leaderboard;

/// <summary>An entry of the hall of fame.</summary>
sealed class SeasonTopPlayer : SeasonStanding
{
    public int seasonNumber;
}
