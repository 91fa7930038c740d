namespace Cellora.Leaderboard;

/// <summary>Answers and saved rankings, whose free data is read as maps within maps. Nothing after a failure.</summary>
[Guarded(GuardFamily.Platform)]
static class BillboardJsonConverter
{
    public static string? Serialize(object? value) => Json.Write(value);

    public static T? Deserialize<T>(string text) where T : class => Json.Read<T>(text, Json.Plain);
}
