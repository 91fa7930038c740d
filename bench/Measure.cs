using System.Diagnostics;
using System.Globalization;

namespace Cellora.Bench;

/// <summary>Times code in short rounds and keeps the best one: other programs on the machine only ever add time.</summary>
static class Measure
{
    const int Rounds = 200;

    static readonly List<string> met = [], missed = [], skipped = [];

    /// <summary>Whose figures come next.</summary>
    public static string Subject { get; set; } = "";

    /// <summary>True once a figure has missed its aim.</summary>
    public static bool AnyMissed => missed.Count > 0;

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
    public static void Print(string name, double value, string unit) =>
        Console.WriteLine(Line(name, value, unit, $"none, for comparison"));

    public static void AtMost(double aim, string name, double value, string unit) =>
        Judge(Line(name, value, unit, $"at most {aim}"), value <= aim);

    public static void AtLeast(double aim, string name, double value, string unit) =>
        Judge(Line(name, value, unit, $"at least {aim}"), value >= aim);

    public static void Skip(string name, string reason)
    {
        Console.WriteLine($"{name}: not measured, {reason}");
        skipped.Add($"{Subject}, {name}: {reason}");
    }

    /// <summary>All aims once more, with what needs a look at the end.</summary>
    public static void SumUp()
    {
        List("Aims met", met);
        List("Aims missed", missed);
        if (skipped.Count > 0)
            List("Not measured", skipped);
    }

    static void List(string title, List<string> lines)
    {
        Console.WriteLine($"\n{title}: {lines.Count}");
        lines.ForEach(static line => Console.WriteLine($"  {line}"));
    }

    static void Judge(string line, bool isMet)
    {
        Console.WriteLine(isMet ? line : $"{line} missed");
        (isMet ? met : missed).Add($"{Subject}, {line}");
    }

    static string Line(string name, double value, string unit, FormattableString aim) =>
        string.Create(CultureInfo.InvariantCulture, $"{name}: {value:0.##} {unit} (aim {FormattableString.Invariant(aim)})");
}
