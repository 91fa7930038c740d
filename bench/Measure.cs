using System.Diagnostics;
using System.Globalization;

namespace Cellora.Bench;

/// <summary>Times code in short rounds and keeps the best one: other programs on the machine only ever add time.</summary>
static class Measure
{
    const int Rounds = 200;

    /// <summary>True once a figure has missed its aim.</summary>
    public static bool AnyMissed { get; private set; }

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

    /// <summary>Only for comparison.</summary>
    public static void Print(string name, double value, string unit) => Print(name, value, unit, "none, for comparison", isMissed: false);

    public static void AtMost(double aim, string name, double value, string unit) => Print(name, value, unit, $"at most {aim}", value > aim);

    public static void AtLeast(double aim, string name, double value, string unit) => Print(name, value, unit, $"at least {aim}", value < aim);

    static void Print(string name, double value, string unit, FormattableString aim, bool isMissed) =>
        Print(name, value, unit, FormattableString.Invariant(aim), isMissed);

    static void Print(string name, double value, string unit, string aim, bool isMissed)
    {
        AnyMissed |= isMissed;
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name}: {value:0.##} {unit} (aim {aim}){(isMissed ? " missed" : "")}"));
    }
}
