// Plays the real game in its real window with the real mouse. Without a name it lists the journeys.
//   NAME... [--watch]     on a virtual screen, or with --watch on this one; pictures are left in artifacts/journeys/NAME
//   --all
using Cellora.Playing;

if (Leg.OfThisProcess() is { } leg)
    return leg.IsWholeTrip ? await Trip.Beside(leg) : PlayedGame.Run(leg);

var names = args.Contains("--all") ? [.. Journey.Names] : args.Where(static argument => argument != "--watch").ToArray();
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
    var held = await Trip.Take(name, args.Contains("--watch")) == 0;
    Console.WriteLine($"{name}: {(held ? "held" : "FAILED")}");
    failed |= !held;
}
return failed ? 1 : 0;
