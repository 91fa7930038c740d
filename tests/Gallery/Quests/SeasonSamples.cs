/*
 * Opens the same pages on different dates, so that the date alone picks the season. Play and
 * TitleWithoutTheme go through Start, which starts the game on the date and then switches the
 * theme; Quests sets the date with StartSeason and leaves the rest to QuestSamples. In these paths
 * the theme is switched before the page opens.
 */
using Cellora.Quests;

namespace Cellora.Gallery;

/// <summary>The play page and the quests in every season. The title page has such samples of its own.</summary>
static class SeasonSamples
{
    [Sample] static void PlayAtValentine(SteppedGame game) => Play(game, 2, 10);

    [Sample] static void PlayAtEaster(SteppedGame game) => Play(game, 4, 1);

    [Sample] static void PlayInSummer(SteppedGame game) => Play(game, 7, 20);

    [Sample] static void PlayAtHalloween(SteppedGame game) => Play(game, 10, 26);

    [Sample] static void PlayOnBlackFriday(SteppedGame game) => Play(game, 11, 26);

    [Sample] static void PlayAtChristmas(SteppedGame game) => Play(game, 12, 24);

    /// <summary>
    /// Has the date of PlayAtHalloween, so the two pictures differ only by the theme.
    /// </summary>
    [Sample] static void PlayWithoutTheme(SteppedGame game) => Play(game, 10, 26, hasTheme: false);

    [Sample] static void QuestsAtValentine(SteppedGame game) => Quests(game, 2, 10);

    [Sample] static void QuestsAtEaster(SteppedGame game) => Quests(game, 4, 1);

    [Sample] static void QuestsInSummer(SteppedGame game) => Quests(game, 7, 20);

    [Sample] static void QuestsAtHalloween(SteppedGame game) => Quests(game, 10, 26);

    /// <summary>
    /// In 2027, the default year of StartSeason, 26 November is the Friday after Thanksgiving.
    /// </summary>
    [Sample] static void QuestsOnBlackFriday(SteppedGame game) => Quests(game, 11, 26);

    [Sample] static void QuestsAtChristmas(SteppedGame game) => Quests(game, 12, 24);

    [Sample] static void QuestsWithoutTheme(SteppedGame game) => Quests(game, 10, 26, hasTheme: false);

    [Sample]
    static void TitleWithoutTheme(SteppedGame game)
    {
        Start(game, 10, 26, hasTheme: false);
        game.OpenTitle();
    }

    static void Play(SteppedGame game, int month, int day, bool hasTheme = true)
    {
        Start(game, month, day, hasTheme);
        game.Lay(game.OpenLevel("Basic7", 11).Board, 0);
    }

    static void Quests(SteppedGame game, int month, int day, bool hasTheme = true)
    {
        // StartSeason returns the manager it has just set up, so the switch acts on the chosen
        // season. It comes before QuestList, which starts the store and opens the popup.
        game.StartSeason(month, day).ToggleEvent(hasTheme, shouldRefresh: false);
        QuestSamples.QuestList(game);
    }

    static void Start(SteppedGame game, int month, int day, bool hasTheme)
    {
        game.StartForTitle(month, day);
        SeasonEventManager.Instance.ToggleEvent(hasTheme, shouldRefresh: false);
    }
}
