using System.Text.Json;

namespace Cellora.Playing;

/// <summary>What a stretch of wild play that has held tells of itself.</summary>
sealed record WildReport(int Events, int RealPresses, int Pictures, string[] Screens)
{
    public static WildReport Of(Leg leg) => JsonSerializer.Deserialize<WildReport>(File.ReadAllText(FileOf(leg)))!;

    public void Leave(Leg leg) => File.WriteAllText(FileOf(leg), JsonSerializer.Serialize(this));

    static string FileOf(Leg leg) => Path.Combine(leg.Folder, FormattableString.Invariant($"{leg.Stretch}.json"));
}
