// Prints one figure a line: name, value and what we aim at. Run it with -c Release. Ends with code 1 where an aim is missed.
using Cellora.Bench;

if (args is [nameof(Catalogue), var file])
{
    Catalogue.Start(file);
    return 0;
}

GuardCost.Run();
Catalogue.Run();
return Measure.AnyMissed ? 1 : 0;
