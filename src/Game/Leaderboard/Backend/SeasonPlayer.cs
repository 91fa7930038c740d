/*
 * Adds three typed maps to a season standing, each possibly null.
 */
namespace Cellora.Leaderboard;

sealed class SeasonPlayer : SeasonStanding
{
    public Dictionary<string, int>? commonInt;
    public Dictionary<string, float>? commonFloat;
    public Dictionary<string, string>? commonString;
}
