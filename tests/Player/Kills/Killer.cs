using System.Collections.Concurrent;
using System.Diagnostics;
using static System.FormattableString;

namespace Cellora.Playing;

/// <summary>
/// Starts the games of a few players again and again, each on his own data folder, and kills them without warning. The fates
/// follow from the seed; what a game is just doing when a timer runs out depends on the machine.
/// </summary>
sealed class Killer(Leg leg, bool isWatched)
{
    const int Players = 5;
    const int KillsEach = 20;

    /// <summary>The life in which a player tries to connect. The first player never does.</summary>
    const int ConnectingLife = 3;

    /// <summary>The exit code of a process that was sent SIGKILL.</summary>
    const int Killed = 128 + 9;

    static readonly TimeSpan longestLife = TimeSpan.FromMinutes(5);
    static readonly Deed[] deeds = [.. Enum.GetValues<Deed>().Where(static deed => deed != Deed.Connect)];

    readonly ConcurrentBag<Fate> done = [];
    TimeSpan start = TimeSpan.FromSeconds(3);
    bool hasFailed;

    public async Task<int> Run()
    {
        var lanes = new ParallelOptions { MaxDegreeOfParallelism = isWatched ? 1 : (Environment.ProcessorCount * 2 + 1) / 3 };
        await Parallel.ForAsync(0, Players, lanes, async (player, _) => await Haunt(player));
        var moments = done.CountBy(static fate => (fate.Moment, AtSave: fate.Saves > 0)).OrderBy(static count => count.Key)
            .Select(static count => Invariant($"{count.Value} {(count.Key.AtSave ? "at a save " : "")}after {count.Key.Moment}"));
        Console.WriteLine(Invariant($"{AllTrips.Report}Seed {Leg.Seed}, {done.Count} kills: {string.Join(", ", moments)}."));
        return hasFailed ? 1 : 0;
    }

    static IEnumerable<Fate> FatesOf(int player)
    {
        var luck = new Random(Leg.Seed * Players + player);
        for (var life = 0; life < KillsEach; life++)
        {
            var deed = player > 0 && life == ConnectingLife ? Deed.Connect : deeds[(player * KillsEach + life) % deeds.Length];
            yield return Fate.Draw(luck, deed, usesCloud: player > 0 && life > ConnectingLife);
        }
        yield return Fate.Spared;
    }

    async Task Haunt(int player)
    {
        var data = Directory.CreateTempSubdirectory("cellora-");
        using var screen = isWatched ? null : await VirtualScreen.Open("400x720"); // a small window is quickly drawn
        Fate? last = null;
        foreach (var fate in FatesOf(player).TakeWhile(_ => !hasFailed))
        {
            var command = (leg with { Fate = fate, IsFirst = false })
                .Command([(PlayerFolder.Variable, data.FullName), .. VirtualScreen.VariablesFor(screen)]);
            if (await Live(command, fate) is { } log)
            {
                hasFailed = true;
                Console.Error.WriteLine($"{log}\nThis life: {fate}\nThe one before: {last}\nThe data is left in {data.FullName}");
                return;
            }
            if (!fate.IsSpared)
                done.Add(last = fate);
        }
        data.Delete(recursive: true);
    }

    /// <summary>Answers what the game has written, if it has failed.</summary>
    async Task<string?> Live(ProcessStartInfo command, Fate fate)
    {
        command.RedirectStandardInput = command.RedirectStandardOutput = command.RedirectStandardError = true;
        using var game = Process.Start(command)!;
        using var timer = new CancellationTokenSource(longestLife);
        using var kill = timer.Token.Register(game.Kill);
        var (watch, errors, lines) = (Stopwatch.StartNew(), game.StandardError.ReadToEndAsync(), new List<string>());
        var isAimed = fate is { Moment: Moment.Start, Saves: 0 }; // also before the game can say anything
        if (isAimed)
            timer.CancelAfter(fate.Wait(start));

        while (await game.StandardOutput.ReadLineAsync() is { } line)
        {
            lines.Add(line);
            if (line == Kills.Found)
                start = watch.Elapsed;
            else if (line == Kills.Ready || line == Kills.Due && !isAimed)
            {
                isAimed = true;
                timer.CancelAfter(line == Kills.Due ? fate.Wait(start) : TimeSpan.Zero);
            }
            else if (line.StartsWith(Kills.Failed, StringComparison.Ordinal))
                timer.CancelAfter(longestLife); // it has more to say
        }
        await game.WaitForExitAsync();
        var hasHeld = (fate.IsSpared ? game.ExitCode == 0 : isAimed && game.ExitCode == Killed && watch.Elapsed < longestLife)
            && !lines.Exists(static line => line.StartsWith(Kills.Failed, StringComparison.Ordinal));
        return hasHeld ? null : Invariant($"{string.Join('\n', lines)}\n{await errors}Exit code {game.ExitCode}.");
    }
}
