// Plays the real game in its real window with the real mouse. Without a name it lists the journeys.
//   NAME... [--watch]     on a virtual screen, or with --watch on this one; pictures are left in artifacts/journeys/NAME, and
//                         a failed game's crash reports
//   --all                 a few side by side, or with --watch one after the other
// Luck is the same every time. CELLORA_SEED=NUMBER gives another.
using System.Diagnostics;
using Cellora.Playing;

if (Leg.OfThisProcess() is { } leg)
    return leg.IsWholeTrip ? await Trip.Beside(leg) : leg.Stretch is null ? PlayedGame.Run(leg) : WildWindow.Run(leg);

if (args is ["--all"])
    return await AllTrips.Hold() ? 0 : 1;

string[] names = args.Contains("--all") ? [.. Journey.Names] : [.. args.Where(static word => word != "--watch").Select(Spell)];
if (names.Length == 0)
{
    Console.WriteLine(string.Join('\n', Journey.Names));
    return 0;
}
if (names.FirstOrDefault(static name => !Journey.Names.Contains(name)) is { } unknown)
{
    Console.Error.WriteLine($"There is no journey '{unknown}', only {string.Join(", ", Journey.Names)}.");
    return 2;
}

var failed = false;
foreach (var name in names)
{
    var watch = Stopwatch.StartNew();
    var held = await Trip.Take(name, args.Contains("--watch")) == 0;
    Console.WriteLine(AllTrips.Verdict(name, held, watch));
    failed |= !held;
}
return failed ? 1 : 0;

// "two-devices" is TwoDevices.
static string Spell(string typed) =>
    Journey.Names.FirstOrDefault(name => name.Equals(typed.Replace("-", ""), StringComparison.OrdinalIgnoreCase)) ?? typed;
