// Shows any single page, popup or widget. Without a name it lists them.
//   NAME [--size 430x860] [--out FILE.png]
//   [PART-OF-NAME...] --sheet FILE.png [--size 430x860]     many samples in one picture
using System.Globalization;
using Cellora.Gallery;

// Names end at the first argument that starts with "--", so a name written after an option is not
// seen.
var names = args.TakeWhile(static argument => !argument.StartsWith("--", StringComparison.Ordinal)).ToArray();
if (!TryReadSize(Option("--size") ?? "640x1280", out var width, out var height))
    return Refuse("A size reads like 640x1280.");

// Comes before the check for a single name, because a sheet takes any number of names and treats
// them as parts to search for.
if (Option("--sheet") is { } sheetFile)
    return MakeSheet(sheetFile);
var known = ListAll();
// No name and several names both end here, with the list and exit code 0.
if (names is not [var name])
{
    Console.WriteLine(string.Join('\n', known));
    return 0;
}
// Case is ignored for Samples.Names, so "birthday" finds "Birthday".
if (!known.Contains(name) && !Samples.Names.Contains(name, StringComparer.OrdinalIgnoreCase))
    return Refuse($"There is no sample or template '{name}'. Call the gallery without a name for the list.");
if (Option("--out") is { } file)
    return Photograph(name, png => File.WriteAllBytes(file, png));

using var shown = new SteppedGame();
return shown.ShowInWindow(name);

int MakeSheet(string file)
{
    var chosen = Samples.Names
        .Where(sample => names.Length == 0 || names.Any(part => sample.Contains(part, StringComparison.OrdinalIgnoreCase)))
        .ToList();
    if (chosen.Count == 0)
        return Refuse("No sample has such a name.");

    using var sheet = new ContactSheet(chosen.Count, width, height);
    // Count is what fills the sheet: it photographs the samples one after another, and a failed
    // one is counted without stopping the rest.
    var failed = chosen.Count(sample => Photograph(sample, png => sheet.Add(sample, png)) != 0);
    sheet.Save(file);
    return failed == 0 ? 0 : 1;
}

// A new game for each picture keeps samples apart. The picture is kept before the complaints are
// read, so a sample that complains still leaves one and then returns 1.
int Photograph(string sample, Action<byte[]> keep)
{
    using var game = new SteppedGame();
    Log.ToConsole = false;
    Screen.Resize(width, height);
    game.OpenSample(sample);
    using var photo = Photo.Take();
    keep(photo.ToPng());
    return game.FailureRecord.Complaints is [_, ..] complaints ? Refuse($"{sample}: {string.Join('\n', complaints)}") : 0;
}

// An option at the very end has no value and counts as missing, so a trailing "--size" gives
// 640x1280.
string? Option(string option) => Array.IndexOf(args, option) is var at and >= 0 && at + 1 < args.Length ? args[at + 1] : null;

static string[] ListAll()
{
    using var game = new SteppedGame();
    Log.ToConsole = false;
    game.StartSetups();
    return [.. Samples.Names.Union(Templates.Names.Order(StringComparer.Ordinal))];
}

static bool TryReadSize(string text, out int width, out int height)
{
    (width, height) = (0, 0);
    // Exactly two positive numbers around a small x: "640" and "640x0" both fail.
    return text.Split('x') is [var across, var up]
        && int.TryParse(across, CultureInfo.InvariantCulture, out width) && width > 0
        && int.TryParse(up, CultureInfo.InvariantCulture, out height) && height > 0;
}

static int Refuse(string why)
{
    Console.Error.WriteLine(why);
    return 1;
}
