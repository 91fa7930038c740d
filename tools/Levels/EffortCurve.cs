/*
 * Builds an SVG text in which the normal packages stand side by side, one pixel to a level. Draw
 * lays the grid first, then gives each package its curve, average and label while x moves on by
 * its number of levels. Y turns an effort into a height.
 */
using System.Text;
using Cellora.Tools;

namespace Cellora.Levels;

/// <summary>Draws how the effort rises from level to level through the packages that open one after another.</summary>
static class EffortCurve
{
    const int Left = 50, Top = 30, Height = 420;
    /// <summary>
    /// An effort of 2 lies at the bottom, y = 450, and 500 at the top, y = 30.
    /// </summary>
    const double Least = 2, Most = 500;

    public static string Draw(IReadOnlyList<PackagePlan> plans, Puzzle[][] puzzles)
    {
        // Index comes before Where, so i remains the row in the sheet and still finds the right
        // puzzles.
        var normal = plans.Index().Where(plan => plan.Item.Kind == "normal").ToArray();
        var width = Left + normal.Sum(plan => plan.Item.Levels) + 50;
        var svg = new StringBuilder();
        Add($"<svg xmlns='http://www.w3.org/2000/svg' width='{width}' height='{Top + Height + 60}'>");
        Add($"<style>text {{ font: 11px sans-serif }}</style><rect width='100%' height='100%' fill='#FBF3E2'/>");
        Add($"<text x='8' y='16'>Blocks laid until the board is full, wrong ones too. Thick: average of the package.</text>");
        foreach (var effort in (int[])[2, 5, 10, 20, 50, 100, 200, 500])
            Add($"<path d='M{Left} {Y(effort):F0}H{width}' stroke='#DCCBA6'/><text x='8' y='{Y(effort) + 4:F0}'>{effort}</text>");
        var x = Left;
        foreach (var (i, plan) in normal)
        {
            var heights = Array.ConvertAll(puzzles[i], puzzle => Y(puzzle.Effort));
            var line = string.Join(' ', heights.Select((y, level) => FormattableString.Invariant($"{x + level},{y:F1}")));
            Add($"<polyline points='{line}' fill='none' stroke='{(i % 2 == 0 ? "#226270" : "#CB3F27")}'/>");
            // The mean is taken before the logarithm: efforts of 2 and 50 give 26, not the 10
            // halfway between their heights.
            var average = Y(puzzles[i].Average(puzzle => puzzle.Effort));
            Add($"<path d='M{x} {average:F1}h{heights.Length}' stroke='#1A2B33' stroke-width='3'/>");
            // Labels are staggered over three rows, since a short package is narrower than its
            // text.
            Add($"<text x='{x}' y='{Top + Height + 16 + i % 3 * 14}'>{i + 1} {plan.Display}</text>");
            x += heights.Length;
        }
        return svg.Append("</svg>\n").ToString();

        void Add(FormattableString part) => svg.Append(FormattableString.Invariant(part)).Append('\n');
    }

    /// <summary>Each doubling of the effort takes the same height.</summary>
    static double Y(double effort) => Top + Height * (1 - Math.Log(effort / Least) / Math.Log(Most / Least));
}
