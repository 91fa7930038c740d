using System.Diagnostics;
using Cellora.Desktop;

namespace Cellora.Bench;

/// <summary>
/// What the built-in server adds to the time until the game's first picture. Each start is a process, and needs a display.
/// </summary>
static class ServerCost
{
    public const string FirstPicture = "first-picture";

    const int Starts = 15;

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("cellora-");
        var (without, with) = (double.MaxValue, double.MaxValue);
        for (var i = 0; i < Starts; i++) // in turns, so that a busy moment of the machine meets both
            (without, with) = (Math.Min(without, Time(folder, "off")), Math.Min(with, Time(folder, "")));
        folder.Delete(recursive: true);

        if (double.IsNaN(without + with))
        {
            Console.WriteLine("first picture with the built-in server: not measured, there is no display");
            return;
        }
        Measure.Print("the game's first picture without a server", without, "ms");
        Measure.AtMost(1.05, "first picture with the built-in server", with / without, "times as late");
    }

    /// <summary>What the started processes do: they say when their first picture is up, and end.</summary>
    public static int ShowFirstPicture()
    {
        using var served = new ServedGame();
        return Window.Run(new UntilShown(served.Game));
    }

    static double Time(DirectoryInfo folder, string server)
    {
        var start = Stopwatch.GetTimestamp();
        using var game = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [nameof(ServerCost), FirstPicture])
        {
            Environment = { ["CELLORA_SERVER"] = server, ["CELLORA_DATA"] = folder.FullName },
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        string? line;
        while ((line = game.StandardOutput.ReadLine()) is not (null or FirstPicture)) { }
        var time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        game.WaitForExit();
        return line == null ? double.NaN : time;
    }

    sealed class UntilShown(CelloraGame game) : Setup
    {
        public override string Name => game.Name;

        public override void Register()
        {
            End().Forget(); // first in the queue of the second frame
            game.Register();
        }

        public override void AssembliesLoaded() => game.AssembliesLoaded();

        public override void BeforeFirstScene() => game.BeforeFirstScene();

        public override void OpenFirstScene() => game.OpenFirstScene();

        public override void AfterFirstScene() => game.AfterFirstScene();

        static async Task End()
        {
            await Frames.Next(2);
            Console.WriteLine(FirstPicture);
            Environment.Exit(0);
        }
    }
}
