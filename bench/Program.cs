// Prints one figure a line: name, value and what we aim at. Start it with bench/run.
// Ends with a list of the aims that are met and missed, and with code 1 where one is missed.
// A subject is any static class of this program with a public Run(); arguments name those that are wanted.
using System.Reflection;
using Cellora.Bench;

const int Misused = 2;

var subjects = typeof(Measure).Assembly.GetTypes()
    .Where(static type => type.GetMethod("Run", BindingFlags.Public | BindingFlags.Static, []) is not null)
    .OrderBy(static type => type.Name, StringComparer.Ordinal)
    .ToDictionary(static type => type.Name, StringComparer.OrdinalIgnoreCase);

// A subject that needs a process which has done nothing else starts this program anew, with one of its own methods.
if (args is [var name, var method, .. var arguments] && subjects.GetValueOrDefault(name)?.GetMethod(method) is { } part)
    return Call(part, arguments) as int? ?? 0;

if (args.FirstOrDefault(name => !subjects.ContainsKey(name)) is { } unknown)
{
    Console.Error.WriteLine($"There is no subject '{unknown}'. These can be measured: {string.Join(", ", subjects.Keys)}");
    return Misused;
}

foreach (var wanted in args.Length > 0 ? args : [.. subjects.Keys])
{
    Measure.Subject = subjects[wanted].Name;
    Call(subjects[wanted].GetMethod("Run", [])!, []);
}
Measure.SumUp();
return Measure.AnyMissed ? 1 : 0;

static object? Call(MethodInfo method, object[] arguments) =>
    method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, arguments, null);
