/*
 * Plays a SteppedWild game from a seed and collects what breaks, so that one run reports each
 * failing seed together with the setting that replays it. The theory turns this round: it does one
 * harm to a game under way and expects the next call of Play to throw a WildFailure that names
 * both harm and seed. So the first test shows that the game holds, and the second that the checks
 * behind it can see.
 */
using System.Globalization;
using Cellora.Store;

namespace Cellora.Game.Tests;

/// <summary>
/// The whole game under a random player: a short stretch of a newcomer and of a veteran. CELLORA_WILD="FIRST-SEED STRETCHES EVENTS"
/// plays others, or one again.
/// </summary>
public sealed class WildTests
{
    const string Variable = "CELLORA_WILD";

    /// <summary>
    /// xunit makes a new instance for each case, so each starts in this culture. Its calendar and
    /// number signs differ from the invariant ones, which brings out text made without a fixed
    /// culture.
    /// </summary>
    public WildTests() => CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("ar-SA");

    [Fact]
    public void Whatever_the_player_does_nothing_fails_sticks_or_gets_lost()
    {
        // "7 1 500" plays seed 7 alone for 500 events. Fewer than three numbers, or a double
        // space, throws before a game starts.
        var plan = Array.ConvertAll((Environment.GetEnvironmentVariable(Variable) ?? "1 2 500").Split(' '), int.Parse);
        var (first, stretches, events) = (plan[0], plan[1], plan[2]);
        var (screens, failures) = (new SortedSet<string>(StringComparer.Ordinal), new List<string>());
        foreach (var seed in Enumerable.Range(first, stretches))
        {
            using var game = new SteppedWild(seed);
            // Catching here lets the later seeds still play and the summary still be written.
            if (Record.Exception(() => game.Play(events)) is { } failure)
                failures.Add($"{failure.Message}\n{failure.InnerException}\nTo see it again: {Variable}=\"{seed} 1 {events}\"");
            var watch = game.Run.Watch;
            screens.UnionWith(watch.Screens);
            Tell($"Seed {seed}: {game.Run.Count} events, {watch.Holdings}, {string.Join(' ', watch.Reasons)}");
        }

        Tell($"Reached {screens.Count} screens: {string.Join(' ', screens)}");
        Assert.True(failures.Count == 0, string.Join("\n\n", failures));
        // The default, 2 × 500 = 1,000 events, needs 10 screens; 200 × 500 reaches the higher bar
        // of 45.
        Assert.True(screens.Count >= (stretches * events >= 100_000 ? 45 : 10), "The player has seen too little of the game.");
    }

    [Theory]
    [InlineData("error", "The game has failed")]
    [InlineData("lock", "still held by ScreenMultiLock")]
    [InlineData("deaf screen", "Escape does not lead")]
    [InlineData("star", "The stars have fallen")]
    [InlineData("coin", "The coins went from")]
    [InlineData("other wallet", "the player has chosen nothing")]
    public void A_game_that_is_broken_on_purpose_is_found_out(string harm, string finding)
    {
        using var game = new SteppedWild(seed: 2);
        game.Run.Player.MayDo = static next => next is WildEvent.Idle { Rest: < 10 };
        game.Play(1);

        Do(harm);

        var failure = Assert.Throws<WildFailure>(() => game.Play(game.Run.Count + 1));
        Assert.Contains(finding, failure.Message);
        Assert.Contains("Seed 2", failure.Message);
    }

    /// <summary>
    /// Must know each harm of the InlineData: an unknown one breaks nothing, and Assert.Throws then
    /// fails.
    /// </summary>
    static void Do(string harm)
    {
        switch (harm)
        {
            case "error": R7NLogger.LogError("On purpose"); break;
            case "lock": ScreenMultiLock.Lock(); break;
            case "deaf screen": EscapeButtonHandler.Instance.ClearListeners(); break;
            case "coin": Wallet.Gain(ItemIds.Coin, 10, "quest"); break;
            case "other wallet": Wallet.LoadFromJson("""["coin",5]""", ignoreChangedEvent: true); break;
            case "star":
                // First throws if no level is clear, so another seed must also bring a cleared
                // one.
                DataContainer.Data.packages.SelectMany(static package => package.levels)
                    .First(static level => level.record.isClear).record.isClear = false;
                break;
        }
    }

    static void Tell(string line) => TestContext.Current.TestOutputHelper?.WriteLine(line);
}
