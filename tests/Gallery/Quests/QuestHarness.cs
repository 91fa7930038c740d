using Cellora.Quests;

namespace Cellora.Gallery;

static class QuestHarness
{
    /// <summary>Moves the clock to a day and chooses its season, as the start of the game does.</summary>
    public static SeasonEventManager StartSeason(this SteppedGame game, int month, int day, int year = 2027)
    {
        game.Time.Set(new(year, month, day, 12, 0, 0, TimeSpan.Zero));
        var seasons = SeasonEventManager.Instance;
        seasons.Init();
        if (seasons.IsEventSeason)
            seasons.ApplyEvent();
        return seasons;
    }
}
