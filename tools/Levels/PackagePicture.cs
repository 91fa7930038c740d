/*
 * Builds an SVG text that shows a package's levels in rows of ten. The public Draw places a group
 * for each puzzle, the private one scales the board and colours its blocks, and Corners works out
 * a single hexagon. A group's origin is the lower left of its board, so cells rise towards
 * negative y and the title sits below.
 */
using System.Text;
using Cellora.Tools;

namespace Cellora.Levels;

/// <summary>Draws all levels of a package, solved, for the eye of the designer.</summary>
static class PackagePicture
{
    const int Columns = 10, Width = 160, Height = 170;

    /// <summary>The faces of the game's tiles.</summary>
    static readonly string[] colours =
    [
        "#E693A7", "#74BEED", "#FBE05E", "#2A7347", "#DA7016", "#5E2273", "#653823",
        "#A0E6D3", "#1D679E", "#9480DD", "#DCA833", "#C12F20", "#7D8386", "#222D33",
    ];

    public static string Draw(PackagePlan plan, Puzzle[] puzzles)
    {
        var svg = new StringBuilder();
        // Rounds up to whole rows: 25 levels take 34 / 10 = 3 rows, 510 high.
        var height = (puzzles.Length + Columns - 1) / Columns * Height;
        Add($"<svg xmlns='http://www.w3.org/2000/svg' width='{Columns * Width}' height='{height}'>");
        Add($"<rect width='100%' height='100%' fill='#FBF3E2'/>");
        foreach (var (i, puzzle) in puzzles.Index())
        {
            var title = $"{i + 1}{(plan.IsHard(i + 1) ? " hard" : "")} {puzzle.Board} {puzzle.Effort:F0}";
            Add($"<g transform='translate({i % Columns * Width + 10} {i / Columns * Height + 150})'>");
            Add($"<text y='14' font-size='12'>{title}</text>{Draw(puzzle)}</g>");
        }
        return svg.Append("</svg>\n").ToString();

        void Add(FormattableString part) => svg.Append(FormattableString.Invariant(part)).Append('\n');
    }

    /// <summary>
    /// Draws only the first pieces, as many as the solution has blocks, which leaves out decoys.
    /// The position picks the colour, so the table must hold enough for the largest level.
    /// </summary>
    static string Draw(Puzzle puzzle)
    {
        // The width of a hexagon that fits the board into 140 by 135, at most 26. A board of 8 by
        // 8 allows 22.4 across and 18.3 upwards, so it gets 18.3.
        var size = Math.Min(26, Math.Min(140 / (puzzle.Width * 0.75 + 0.25), 135 / (puzzle.Height + 0.5) / 0.866));
        return string.Concat(puzzle.Pieces.Take(puzzle.Blocks).SelectMany((piece, i) => BlockShape.Of(piece, puzzle.Width)
            .Select(cell => $"<polygon fill='{colours[i]}' points='{Corners(cell, size)}'/>")));
    }

    static string Corners(Point cell, double size)
    {
        // Columns overlap by a quarter of a hexagon, and odd ones sit half a row higher.
        var (x, y) = (size * (0.5 + cell.X * 0.75), -size * 0.866 * (cell.Y + 0.5 + cell.X % 2 * 0.5));
        // A radius of 0.48 instead of 0.5 leaves a thin gap between neighbours.
        return string.Join(' ', Enumerable.Range(0, 6).Select(corner => Math.SinCos(corner * Math.PI / 3))
            .Select(side => FormattableString.Invariant($"{x + size * 0.48 * side.Cos:F1},{y + size * 0.48 * side.Sin:F1}")));
    }
}
