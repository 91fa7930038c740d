namespace Cellora.Analytics;

/// <summary>How a level began. The members have the names under which they are stored.</summary>
sealed class ClearInfoDataOnStart
{
    public int previousStar;

    /// <summary>The level is the player's latest: this is its first try.</summary>
    public bool IsLastLv;
    public int givenMove;
    public ClearMissionInfo[]? startMissionInfo;
    public float playStart = (float)Clock.Time;
}
