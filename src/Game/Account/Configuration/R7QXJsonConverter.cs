using System.Text.Json;

namespace Cellora.Account;

/// <summary>JSON for callers that go on without a value when it can't be read or written.</summary>
[Guarded(GuardFamily.Platform)]
static class R7QXJsonConverter
{
    [OutlivesReset]
    static JsonSerializerOptions? indented;

    public static string? Serialize(object? value) => Json.Write(value);

    public static string? SerializePretty(object? value) =>
        Json.Write(value, indented ??= new(Json.Options) { WriteIndented = true });

    public static T? Deserialize<T>(string text) => Json.Read<T>(text);
}
