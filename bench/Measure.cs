using System.Diagnostics;
using System.Globalization;

namespace Cellora.Bench;

/// <summary>Times code in short rounds and keeps the best one: other programs on the machine only ever add time.</summary>
static class Measure
{
    const int Rounds = 200;

    /// <summary>Nanoseconds that one of the calls takes which the loop makes.</summary>
    public static double Nanoseconds(int calls, Action loop)
    {
        var best = double.MaxValue;
        for (var i = 0; i < Rounds; i++)
        {
            var start = Stopwatch.GetTimestamp();
            loop();
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalNanoseconds / calls);
        }
        return best;
    }

    public static void Print(string name, double value, string unit, string aim) =>
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name}: {value:0.##} {unit} (aim {aim})"));
}
