using System.Diagnostics;
using System.Globalization;
using System.Text;
using Cellora;
using Cellora.Levels;

var colors = "#E693A7 #74BEED #FBE05E #2A7347 #DA7016 #5E2273 #653823 #A0E6D3 #1D679E #9480DD #DCA833 #C12F20 #7D8386 #222D33".Split(' ');
var svg = new StringBuilder();
var clock = Stopwatch.StartNew();
var book = new BoardBook(File.ReadAllText("resources/levels/boards.txt"));
var plan = new PackagePlan(args[0].Split(','), new PackageGenerator(new ToolConsole()));
var maker = new LevelMaker(book);
var puzzles = new Puzzle[plan.Levels];
Parallel.For(0, plan.Levels, i => puzzles[i] = maker.Make(plan, i + 1, 0));
Console.WriteLine($"{clock.ElapsedMilliseconds} ms");
var columns = 10;
for (var n = 0; n < plan.Levels; n++)
{
    var level = puzzles[n];
    double ox = 20 + n % columns * 160, oy = 150 + n / columns * 170;
    var w = Math.Min(26, Math.Min(140 / (level.Width * .75 + .25), 135 / (level.Height + .5) / .866));
    for (var b = 0; b < level.Blocks; b++)
        foreach (var c in BlockShape.Of(level.Pieces[b], level.Width))
        {
            double cx = ox + w * (.5 + c.X * .75), cy = oy - w * .866 * (c.Y + .5 + (c.X % 2) * .5);
            svg.Append($"<polygon fill='{colors[b]}' stroke='#fff' points='");
            for (var k = 0; k < 6; k++) svg.Append(FormattableString.Invariant($"{cx + w * .48 * Math.Cos(k * Math.PI / 3):F1},{cy + w * .48 * Math.Sin(k * Math.PI / 3):F1} "));
            svg.Append("'/>");
        }
    svg.Append(FormattableString.Invariant($"<text x='{ox}' y='{oy + 14}' font-size='12'>{n+1}{(plan.IsHard(n + 1) ? "H" : "")} {level.Board} {level.Effort:F1}/{plan.EffortOf(n + 1):F0} s{level.Solutions}</text>"));
}
var height = (plan.Levels + columns - 1) / columns * 170 + 20;
File.WriteAllText(args[1], $"<svg xmlns='http://www.w3.org/2000/svg' width='1620' height='{height}'><rect width='1620' height='{height}' fill='#FBF3E2'/>{svg}</svg>");
