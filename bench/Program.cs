// Prints one figure a line: name, value and what we aim at. Run it with -c Release.
using Cellora.Bench;

GuardCost.Run();
