using Cellora.Play;

namespace Cellora.Quests;

/// <summary>A run of today's levels, and the one to play first.</summary>
sealed record DailyStart((Data.Package Package, Data.Level Level) First, PlaySceneParameter Run)
{
    /// <summary>What the play page is opened with. From here on the run is today's.</summary>
    public PlaySceneParameter Run { get; } = Run with { day = Clock.Now.Date };

    /// <summary>Nothing when the run has no level at that place.</summary>
    public static DailyStart? At(int place, PlaySceneParameter run) =>
        run.levelList is { } levels && place >= 0 && place < levels.Count ? new(levels[place], run) : null;
}
