/*
 * Plays a new player's first session and then restarts the game to see what has lasted. Play runs
 * its steps in a fixed order, because each one begins on the page where the one before it ends.
 * The steps hand nothing to one another: they click what is on screen and read the game's own
 * state for the page, level, record and music. ComeBack runs in the next start and relies on what
 * the first session left behind: a cleared first package, an open second one and silent music.
 */
using Cellora.Flow;
using Cellora.Play;

namespace Cellora.Playing;

/// <summary>
/// The first evening: the terms, the tutorial, the first package to its end, the music switched off. The next start finds it all.
/// </summary>
sealed class Newcomer : Journey
{
    static Data.Package First => DataContainer.Data.packages[0];

    /// <summary>
    /// Found by its unlock condition and not by position, so it stays the package that opens once
    /// First is complete. It throws if no basic package names First as its target.
    /// </summary>
    static Data.Package Second => PackageShelves.Basic.First(static package => package.unLockTarget == First.name);

    static bool IsMusicHeard => CustomJxSoundHelper.IsPlaying(Director.GetBGMName);

    protected override async Task Play()
    {
        await WaitFor("Terms");
        await Photograph("terms");
        await Click("OK");
        await LearnTheGame();
        await ReachTitle();
        await Photograph("title");
        // SwitchTheMusicOff later checks that the music plays, so it has to have started before
        // the journey goes on.
        await WaitUntil(static () => IsMusicHeard);
        // The tutorial's levels leave nothing to continue; ComeBack expects the button once real
        // levels have been played.
        Check(!Sight.Shows("Continue"));

        await Click("Play");
        await LookAtTheLockedPackage();
        await PlayTheFirstPackage();
        await LookIntoTheOpenedPackage();
        await SwitchTheMusicOff();

        await PressEscape();
        await WaitFor("Quit Cellora?");
        await Photograph("quit");
        // Named before the quit, since the click on Quit ends this run.
        RestartInto(ComeBack);
        await QuitWith("Quit");
    }

    async Task ComeBack()
    {
        await WaitUntil(static () => SceneBridge.CurrentSceneName() == Director.TitlePage);
        Check(PopupManager.CurrentPopup is not TutorialPopupHandler);
        await ReachTitle();
        await Photograph("title-next-start");
        Check(!IsMusicHeard && Sight.Shows("Continue"));

        await Click("Settings");
        await WaitUntil(static () => Sight.Shows("Battery saver") && !PopupManager.IsChanging);
        // Takes the first row found for the music switch, so a row placed ahead of it in the
        // settings would break this check.
        Check(Scenes.FindAll<SwitchRow>()[0] is { IsOn: false });
        await PressEscape();
        await Click("Play");
        await AtPage(PackageSceneHandler.PageName);
        await Photograph("packages-next-start");
        // Counts one star for each level: a first package of 20 levels must give 20 stars, with
        // none from elsewhere.
        Check(First.record.isClear && DataContainer.Data.StarCount() == First.levels.Length);
        await Click(Second.display);
        await AtPage(LevelSceneHandler.PageName);
    }

    async Task LearnTheGame()
    {
        await WaitFor("Two small levels");
        await Photograph("welcome");
        await Click("Play");
        await WaitFor("1 of 2");
        await Photograph("tutorial");
        // The first small level is done with one move, the second with the two that follow the
        // next text.
        await FollowHand();
        await WaitFor("tricky level");
        await FollowHand();
        await FollowHand();
        await WaitFor("Well done!");
        await Photograph("tutorial-done");
        await Click("Next");
        await WaitUntil(static () => Scenes.Find<TutorialPopupHandler>() is null);
        await Photograph("after-tutorial");
    }

    /// <summary>Does what the tutorial's hand shows, and nothing else.</summary>
    async Task FollowHand()
    {
        var board = await WaitForBoard();
        // The hand may not exist yet or may be hidden, and its way can be watched only while it
        // shows.
        await WaitUntil(() => board.finger is { ActiveInTree: true });
        var way = await board.WatchHand();
        await Snap("hand");
        // Only the ends of the way matter: press at the first point, release at the last. An empty
        // way would throw here.
        await Mouse.MoveTo(way[0]);
        await Mouse.Press();
        await Mouse.MoveTo(way[^1]);
        await Mouse.Release();
    }

    async Task LookAtTheLockedPackage()
    {
        await AtPage(PackageSceneHandler.PageName);
        await Photograph("packages");
        await Click(Second.display);
        await WaitFor($"Complete the {First.display} package");
        await Photograph("locked-package");
        await Click("OK");
    }

    async Task PlayTheFirstPackage()
    {
        await Click(First.display);
        await AtPage(LevelSceneHandler.PageName);
        await Photograph("levels");
        await Click("01");
        foreach (var level in First.levels)
        {
            // Being at the board is not enough, as that could still be the level just solved; the
            // current level must be the expected one too. Level numbers start at 0, so num 0 is
            // reported as level 1.
            await TurnDownOffersUntil(
                () => PlaySceneHandler.Instance is { IsPlayerAtBoard: true } && DataContainer.Data.currentLevel == level,
                $"level {level.num + 1}");
            await SolveLevel();
            // After the last level the package's completion message comes in place of a next
            // level.
            if (level != First.levels[^1])
                await Click("Next");
        }
        await WaitFor("Package complete");
        await WaitFor(Second.display);
        await Photograph("package-complete");
        await Click("OK");
    }

    async Task LookIntoTheOpenedPackage()
    {
        await AtPage(PackageSceneHandler.PageName);
        await Photograph("next-unlocked");
        await Click(Second.display);
        await AtPage(LevelSceneHandler.PageName);
        await Photograph("next-levels");
        await PressEscape();
        await AtPage(PackageSceneHandler.PageName);
        await PressEscape();
        await ReachTitle();
    }

    async Task SwitchTheMusicOff()
    {
        // Without this, silence from another cause would pass for the work of the switch.
        Check(IsMusicHeard);
        await Click("Settings");
        await Click("Music");
        await WaitUntil(static () => !IsMusicHeard);
        await Photograph("settings");
        await PressEscape();
        await AtPage(Director.TitlePage);
    }

    /// <summary>
    /// A page counts as reached only when its scene has settled and no popup is open, opening or
    /// closing; a click made earlier could land on the wrong thing. Offers that appear meanwhile
    /// are turned down.
    /// </summary>
    Task AtPage(string name) => TurnDownOffersUntil(
        () => SceneBridge.CurrentSceneName() == name && !SceneBridge.IsChanging
            && PopupManager.CurrentPopup is null && !PopupManager.IsChanging,
        name);
}
