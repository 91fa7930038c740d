namespace Cellora.Leaderboard;

/// <summary>A stretch of time with a ranking of its own. It has nothing to do with the game's festive seasons.</summary>
sealed class BillboardSeason : IResponseItemData
{
    public string? seasonId;
    public int seasonNumber;
    public DateTime startTime;
    public DateTime endTime;
    public bool isAlive;
    public DateTime createdAt = Clock.Now;
    public DateTime updatedAt = Clock.Now;
}
