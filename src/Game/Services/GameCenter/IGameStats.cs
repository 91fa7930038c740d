namespace Cellora.Services;

/// <summary>A game service that also keeps statistics.</summary>
interface IGameStats
{
    GameStatsRecordResult RecordGameStatsEvent(GameStatsEvent gameStatsEvent);

    GameStatsRecordResult RecordGameStatsProgress(long currentProgress);
}
