using System.Globalization;
using System.Text;

namespace Cellora.Levels;

/// <summary>Draws all levels of a package, solved, for the eye of the designer.</summary>
public static class PackagePicture
{
    const int Columns = 10;
    static readonly string[] colours =
        ["#E693A7", "#74BEED", "#FBE05E", "#2A7347", "#DA7016", "#5E2273", "#653823", "#A0E6D3", "#1D679E", "#9480DD", "#DCA833", "#C12F20", "#7D8386", "#222D33"];

    public static string Draw(PackagePlan plan, Puzzle[] puzzles)
    {
        var svg = new StringBuilder();
        for (var i = 0; i < puzzles.Length; i++)
            Draw(svg, puzzles[i], 15 + i % Columns * 160, 150 + i / Columns * 170, $"{i + 1}{(plan.IsHard(i + 1) ? " hard" : "")} {puzzles[i].Board} {puzzles[i].Effort:F0}");
        var height = (puzzles.Length + Columns - 1) / Columns * 170 + 10;
        return $"<svg xmlns='http://www.w3.org/2000/svg' width='1620' height='{height}'><rect width='1620' height='{height}' fill='#FBF3E2'/>{svg}</svg>";
    }

    static void Draw(StringBuilder svg, Puzzle puzzle, double left, double bottom, string title)
    {
        var size = Math.Min(26, Math.Min(140 / (puzzle.Width * 0.75 + 0.25), 135 / (puzzle.Height + 0.5) / 0.866));
        for (var block = 0; block < puzzle.Blocks; block++)
            foreach (var cell in BlockShape.Of(puzzle.Pieces[block], puzzle.Width))
            {
                var x = left + size * (0.5 + cell.X * 0.75);
                var y = bottom - size * 0.866 * (cell.Y + 0.5 + cell.X % 2 * 0.5);
                var corners = Enumerable.Range(0, 6).Select(i => i * Math.PI / 3)
                    .Select(angle => string.Create(CultureInfo.InvariantCulture, $"{x + size * 0.48 * Math.Cos(angle):F1},{y + size * 0.48 * Math.Sin(angle):F1}"));
                svg.Append(CultureInfo.InvariantCulture, $"<polygon fill='{colours[block]}' points='{string.Join(' ', corners)}'/>");
            }
        svg.Append(CultureInfo.InvariantCulture, $"<text x='{left}' y='{bottom + 13}' font-family='sans-serif' font-size='12'>{title}</text>");
    }
}
