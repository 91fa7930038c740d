namespace Cellora.Analytics;

/// <summary>How a level ended, or stood at a pause. The members have the names under which they are stored.</summary>
sealed class ClearInfoDataOnFinish
{
    public WinInfo winInfo;
    public int currentStar;
    public int leftMove;
    public ClearMissionInfo[]? finishMissionInfos;
    public int endScore;
    public float playEnd = (float)Clock.Time;
}
