using System.Globalization;

namespace Cellora.Game.Tests;

/// <summary>
/// The whole game under a random player. CELLORA_WILD="FIRST-SEED STRETCHES EVENTS" plays other stretches, or one again.
/// </summary>
public sealed class WildTests(ITestOutputHelper output)
{
    const string Variable = "CELLORA_WILD";

    [Fact]
    public void Whatever_the_player_does_nothing_fails_sticks_or_gets_lost()
    {
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("ar-SA");
        var plan = Array.ConvertAll((Environment.GetEnvironmentVariable(Variable) ?? "1 1 600").Split(' '), int.Parse);
        var (screens, failures) = (new SortedSet<string>(StringComparer.Ordinal), new List<string>());
        foreach (var seed in Enumerable.Range(plan[0], plan[1]))
        {
            using var game = new SteppedWild(seed, isVeteran: seed % 2 == 0);
            if (Record.Exception(() => game.Play(plan[2])) is { } failure)
                failures.Add($"{failure.Message}\n{failure.InnerException}\nTo see it again: {Variable}=\"{seed} 1 {plan[2]}\"");
            var watch = game.Run.Watch;
            screens.UnionWith(watch.Screens);
            output.WriteLine($"Seed {seed}: {game.Run.Count} events, {watch.Holdings}, {string.Join(' ', watch.Reasons)}");
        }
        output.WriteLine($"Reached {screens.Count} screens: {string.Join(' ', screens)}");
        Assert.True(failures.Count == 0, string.Join("\n\n", failures));
        Assert.True(screens.Count >= 10, "The player has hardly seen the game.");
    }
}
