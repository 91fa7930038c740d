using System.Globalization;
using System.Text;

namespace Cellora.Levels;

/// <summary>Draws how the effort rises from level to level through the packages that open one after another.</summary>
public static class EffortCurve
{
    const int Left = 50, Top = 30, Height = 420, Step = 1;
    const double Most = 500;

    public static string Draw(IReadOnlyList<PackagePlan> plans, Puzzle[][] puzzles)
    {
        var svg = new StringBuilder();
        foreach (var effort in (int[])[2, 5, 10, 20, 50, 100, 200, 500])
            Add($"<path d='M{Left} {Y(effort):F0}h3000' stroke='#DCCBA6'/><text x='8' y='{Y(effort) + 4:F0}'>{effort}</text>");
        var x = Left;
        for (var package = 0; package < plans.Count && plans[package].Kind == "normal"; package++)
        {
            var efforts = puzzles[package].Select(puzzle => puzzle.Effort).ToArray();
            var line = string.Join(' ', efforts.Select((effort, i) => string.Create(CultureInfo.InvariantCulture, $"{x + i * Step},{Y(effort):F1}")));
            Add($"<polyline points='{line}' fill='none' stroke='{(package % 2 == 0 ? "#226270" : "#CB3F27")}'/>");
            Add($"<path d='M{x} {Y(efforts.Average()):F1}h{efforts.Length * Step}' stroke='#1A2B33' stroke-width='3'/>");
            Add($"<text transform='translate({x + 12} {Top + Height + 8}) rotate(60)'>{package + 1} {plans[package].Display}</text>");
            x += efforts.Length * Step;
        }
        return $"<svg xmlns='http://www.w3.org/2000/svg' width='{x + 60}' height='{Top + Height + 130}' font-family='sans-serif' font-size='11'>"
            + $"<rect width='100%' height='100%' fill='#FBF3E2'/><text x='8' y='16'>Blocks laid until the board is full, wrong ones included. "
            + $"Thick: average of the package.</text>{svg}</svg>\n";

        void Add(FormattableString part) => svg.Append(part.ToString(CultureInfo.InvariantCulture)).Append('\n');
    }

    static double Y(double effort) => Top + Height * (1 - Math.Log(effort / 2) / Math.Log(Most / 2));
}
