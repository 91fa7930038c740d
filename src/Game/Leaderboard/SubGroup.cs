namespace Cellora.Leaderboard;

/// <summary>Which slice of a ranking a board is.</summary>
enum SubGroup
{
    Global,
    Local,
    HallOfFame,
}
