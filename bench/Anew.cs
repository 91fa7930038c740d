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

    static double[] Run(ProcessStartInfo start)
    {
        start.RedirectStandardOutput = true;
        using var process = Process.Start(start)!;
        return [.. process.StandardOutput.ReadToEnd().Split(' ').Select(static value => double.Parse(value, CultureInfo.InvariantCulture))];
    }
}
