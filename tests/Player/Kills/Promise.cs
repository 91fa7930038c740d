using System.Text.Json;

namespace Cellora.Playing;

/// <summary>What the next start has to find, should the game be killed now.</summary>
/// <param name="Shown">What the player has seen to be his.</param>
/// <param name="UnderWay">What he has asked for and not yet seen. It may be there too, but only as a whole.</param>
/// <param name="Ahead">Of the game's clock.</param>
sealed record Promise(Winnings Shown, Winnings? UnderWay, TimeSpan Ahead)
{
    static string FilePath => Path.Combine(Device.DataFolder, "promise.json");

    public static Promise? Last =>
        File.Exists(FilePath) ? JsonSerializer.Deserialize<Promise>(File.ReadAllBytes(FilePath)) : null;

    public bool IsKeptBy(Winnings found) => found == Shown || found == UnderWay;

    public void Give() => WholeFile.Write(FilePath, JsonSerializer.SerializeToUtf8Bytes(this));
}
