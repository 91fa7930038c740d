namespace Cellora.Leaderboard;

/// <summary>Whose ranking a board is.</summary>
enum Group
{
    Players,
    Team,
    Friends,
}
