// Prints one figure a line: name, value and what we aim at. Run it with -c Release. Ends with code 1 where an aim is missed.
using Cellora.Bench;

if (args is ["show", var what])
    return StartCost.Show(what);

GuardCost.Run();
DrawingCost.Run();
StartCost.Run();
return Measure.AnyMissed ? 1 : 0;
