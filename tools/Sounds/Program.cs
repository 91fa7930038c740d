using System.Globalization;
using Cellora.Synthesis;

// Makes all sounds of the game again:  dotnet run -c Release --project tools/Sounds
// Tells whether the stored ones are as they should be:  dotnet run -c Release --project tools/Sounds -- check
if (args is not ([] or ["check"]))
{
    Console.Error.WriteLine("Give no argument to make the sounds, or 'check' to measure the stored ones");
    return 2;
}

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
var folder = SoundFolder.Find();
var made = Clips.All.AsParallel().AsOrdered().Select(clip => (clip, wave: clip.Make())).ToArray();

Console.WriteLine($"{"",-24}  seconds  loudness    peak  above 4 kHz  seam");
foreach (var (clip, wave) in made)
    Console.WriteLine($"{clip.Name,-24}{wave.Seconds(),9:F2}{wave.Loudness(clip.Kind),10:F1}{wave.Peak(),8:F1}"
        + $"{wave.Brightness(),13:P1}" + (clip.Kind == Kind.Music ? $"{wave.Click(),6:F1}" : ""));

var faults = new List<string>();
foreach (var (clip, wave) in made)
{
    var path = Path.Combine(folder, clip.FileName);
    if (args is [])
        File.WriteAllBytes(path, wave.ToBytes());
    else if (File.Exists(path) && !File.ReadAllBytes(path).AsSpan().SequenceEqual(wave.ToBytes()))
        faults.Add($"{clip.FileName}: differs from its source, make the sounds again");
}

faults.AddRange(Check.Faults(folder));
foreach (var fault in faults)
    Console.Error.WriteLine(fault);
return faults.Count == 0 ? 0 : 1;
