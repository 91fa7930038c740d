namespace Cellora.Bench;

/// <summary>
/// What the built-in server adds to the time until the game's first picture. Each start is a process, and needs a display.
/// </summary>
static class ServerCost
{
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
            Measure.Skip("first picture with the built-in server", "there is no display");
            return;
        }
        Measure.Print("the game's first picture without a server", without, "ms");
        Measure.AtMost(1.05, "first picture with the built-in server", with / without, "times as late");
    }

    /// <summary>What the started processes do: they say when their first picture is up, and end.</summary>
    public static int ShowFirstPicture() => TimedGame.Run(static () => Frames.Next(2));

    static double Time(DirectoryInfo folder, string server) =>
        TimedGame.Time(folder, server, nameof(ServerCost), nameof(ShowFirstPicture));
}
