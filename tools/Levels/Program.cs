using System.Diagnostics;
using System.Globalization;
using Cellora;
using Cellora.Levels;

// Makes all levels of the game again from the sheet in resources/levels:  dotnet run -c Release --project tools/Levels
// Only takes in what the level editor has saved:  dotnet run -c Release --project tools/Levels -- edits
// Proves that the stored ones can be played:  dotnet run -c Release --project tools/Levels -- check
// Draws the levels of a package, solved, into a file:  dotnet run -c Release --project tools/Levels -- draw Novice novice.svg
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
var resources = Repository.Find("resources");
var path = Path.Combine(resources, "data", Catalogue.FileName);
try
{
    switch (args)
    {
        case []:
            return Ship(Make());
        case ["edits"]:
            return Ship(Stored());
        case ["check"]:
            return Check(Stored());
        case ["draw", var name, var file]:
            Draw(name, file);
            return 0;
        default:
            Console.Error.WriteLine("Give nothing to make the levels, 'edits' to take in the editor's, "
                + "'check' to prove them, or 'draw', a package and a file");
            return 2;
    }
}
catch (AggregateException failures)
{
    foreach (var failure in failures.InnerExceptions)
        Console.Error.WriteLine(failure.Message);
    return 1;
}
catch (Exception wrong) when (wrong is InvalidDataException or FormatException)
{
    Console.Error.WriteLine(wrong.Message);
    return 1;
}

Cellora.Data.Root Make()
{
    var clock = Stopwatch.StartNew();
    var sheet = new CatalogueSheet(Path.Combine(resources, "levels"));
    var puzzles = new CatalogueMaker(sheet.Packages, sheet.Boards).Make(Environment.ProcessorCount);
    File.WriteAllText(Path.Combine(resources, "levels", "curve.svg"), EffortCurve.Draw(sheet.Packages, puzzles));
    Console.WriteLine($"Made {puzzles.Sum(package => package.Length)} levels in {clock.Elapsed.TotalSeconds:F1} s");
    return Catalogue.Build(sheet, puzzles);
}

Cellora.Data.Root Stored() => DataBuilder.Deserialize<Cellora.Data.Root>(File.ReadAllBytes(path));

// A catalogue with a fault leaves the stored one as it is.
int Ship(Cellora.Data.Root root)
{
    if (Check(EditedPackages.PutInto(root, EditedPackages.Folder)) != 0)
        return 1;
    var bytes = DataBuilder.Serialize(root);
    WholeFile.Write(path, bytes);
    WholeFile.Write(Path.Combine(resources, "data", Catalogue.FallbackName), bytes);
    return 0;
}

int Check(Cellora.Data.Root root)
{
    var faults = CatalogueCheck.FindFaults(root);
    foreach (var fault in faults)
        Console.Error.WriteLine(fault);
    var levels = root.packages.Concat(root.multipackages).Sum(package => package.levels.Length);
    Console.WriteLine($"Checked {levels} levels: {(faults.Length == 0 ? "all can be played" : $"{faults.Length} faults")}");
    return faults.Length == 0 ? 0 : 1;
}

void Draw(string name, string file)
{
    var sheet = new CatalogueSheet(Path.Combine(resources, "levels"));
    var plan = Array.Find(sheet.Packages, plan => plan.Name == name)
        ?? throw new InvalidDataException($"resources/levels/Info.csv has no package '{name}'.");
    var puzzles = new CatalogueMaker([plan], sheet.Boards).Make(Environment.ProcessorCount)[0];
    File.WriteAllText(file, PackagePicture.Draw(plan, puzzles));
}
