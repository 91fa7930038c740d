using System.Diagnostics;
using System.Globalization;

namespace Cellora.Bench;

/// <summary>Starts this program again for a single subject, in a process that has done nothing else, and reads the figures that it prints.</summary>
static class Anew
{
    public static double[] Run(params string[] subject) => Run(new ProcessStartInfo(Environment.ProcessPath!, subject));

    /// <summary>With the memory management of the tools, which work on all cores; the game's is made for one.</summary>
    public static double[] RunAsTool(params string[] subject) =>
        Run(new ProcessStartInfo(Environment.ProcessPath!, subject)
        {
            Environment = { ["DOTNET_gcServer"] = "1", ["DOTNET_GCDynamicAdaptationMode"] = "0" },
        });

    /// <summary>For a subject that starts the whole game: as a new player, with the built-in server.</summary>
    public static double[] RunAsPlayer(params string[] subject)
    {
        var folder = Directory.CreateTempSubdirectory("cellora-");
        var figures = Run(new ProcessStartInfo(Environment.ProcessPath!, subject)
        {
            Environment = { ["CELLORA_SERVER"] = "", ["CELLORA_DATA"] = folder.FullName },
        });
        folder.Delete(recursive: true);
        return figures;
    }

    /// <summary>How the started process hands its figures back.</summary>
    public static void Tell(params double[] figures) =>
        Console.WriteLine(string.Join(' ', figures.Select(static figure => figure.ToString(CultureInfo.InvariantCulture))));

    /// <summary>The figures stand in the first line; there are none when the process has failed.</summary>
    static double[] Run(ProcessStartInfo start)
    {
        start.RedirectStandardOutput = true;
        using var process = Process.Start(start)!;
        var figures = process.StandardOutput.ReadToEnd().Split('\n')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return [.. figures.Select(static value => double.Parse(value, CultureInfo.InvariantCulture))];
    }
}
