using System.Diagnostics;
using Cellora.Levels;

namespace Cellora.Playing;

/// <summary>One player's way through a journey: a fresh data folder, a screen, and a process of the game for each leg.</summary>
static class Trip
{
    static readonly TimeSpan longestLeg = TimeSpan.FromMinutes(15);

    public static Task<int> Take(string journey, bool isWatched)
    {
        var folder = Repository.Find(Path.Combine("artifacts", "journeys", journey));
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
        Directory.CreateDirectory(folder);
        var first = new Leg(journey, Journey.FirstLeg, folder) { Ahead = ShiftedTime.ToDeparture };
        return journey switch
        {
            nameof(Kills) => new Killer(first, isWatched).Run(),
            nameof(Wild) => Wild.Run(first, isWatched),
            _ => Run(first, isWatched),
        };
    }

    /// <summary>A second player needs a mouse of his own, and so a screen of his own.</summary>
    public static Task<int> Beside(Leg leg) => Run(leg with { IsWholeTrip = false }, isWatched: false);

    static async Task<int> Run(Leg first, bool isWatched)
    {
        using var data = new PlayerFolder();
        using var screen = isWatched ? null : await VirtualScreen.Open();
        for (var leg = first; leg is not null; leg = Leg.TakeNext())
        {
            using var game = leg.Start(VirtualScreen.VariablesFor(screen));
            if (await Holds(game))
                continue;
            KeepReports(leg);
            return 1;
        }
        return 0;
    }

    /// <summary>What the game has noted of its failures stays with the pictures: the player's folder goes.</summary>
    static void KeepReports(Leg leg)
    {
        var reports = new CrashFile(Device.DataFolder).FilePath;
        if (File.Exists(reports))
            File.Copy(reports, Path.Combine(leg.Folder, $"{leg.Method}-{Path.GetFileName(reports)}"), overwrite: true);
    }

    public static async Task<bool> Holds(Process game)
    {
        var end = game.WaitForExitAsync();
        if (await Task.WhenAny(end, Task.Delay(longestLeg)) != end)
        {
            Console.Error.WriteLine("The game hangs, and is ended.");
            game.Kill(entireProcessTree: true);
            await end;
        }
        if (game.ExitCode != 0)
            Console.Error.WriteLine(FormattableString.Invariant($"The game's exit code is {game.ExitCode}."));
        return game.ExitCode == 0;
    }
}
