using System.Diagnostics;
using System.Globalization;
using Cellora;
using Cellora.Levels;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
var clock = Stopwatch.StartNew();
var plans = File.ReadLines("resources/levels/Info.csv").Skip(1).Select(row => new PackagePlan(row)).ToArray();
if (args.Length > 1) plans = [.. plans.Where(plan => args[1].Split(',').Contains(plan.Name))];
var puzzles = new CatalogueMaker(plans, new(File.ReadAllText("resources/levels/boards.txt"))).Make(args.Length > 0 ? int.Parse(args[0]) : Environment.ProcessorCount);
Console.WriteLine($"{clock.ElapsedMilliseconds} ms for {puzzles.Sum(p => p.Length)} levels");
var root = Catalogue.Build(plans, puzzles, []);
var bytes = DataBuilder.Serialize(root);
Console.WriteLine($"{bytes.Length} bytes {Convert.ToHexString(System.Security.Cryptography.SHA256.HashData(bytes))[..16]}");
if (args.Length < 2) WholeFile.Write("resources/data/" + Catalogue.FileName, bytes);
for (var i = 0; i < plans.Length; i++)
{
    var off = puzzles[i].Select((p, n) => Math.Max(p.Effort, plans[i].EffortOf(n + 1)) / Math.Min(p.Effort, plans[i].EffortOf(n + 1))).Order().ToArray();
    if (args.Length > 1 || off[off.Length * 9 / 10] > 1.5) Console.WriteLine($"{plans[i].Name}: off by {off[off.Length / 2]:F2} {off[off.Length * 9 / 10]:F2} {off[^1]:F2}");
    if (args.Length > 1) File.WriteAllText($"/tmp/lv/{plans[i].Name}.svg", Picture.Draw(plans[i], puzzles[i]));
}
