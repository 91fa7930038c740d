using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Cellora;

/// <summary>
/// How the game reads and writes JSON: public fields, then properties, under their own names; enumerations as numbers and missing
/// values as null. Readers find a member in any letter case, pass over what a record doesn't have, and take a value in any form
/// that means one thing only. Only the player's records have a form of their own, see <see cref="RecordJsonWriter"/>.
/// </summary>
static class Json
{
    /// <summary>Whoever needs other settings starts from a copy of these.</summary>
    public static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        PropertyNameCaseInsensitive = true,
        AllowTrailingCommas = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        NumberHandling = JsonNumberHandling.AllowReadingFromString | JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, // texts go to servers and preferences, never into a web page
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { JsonMembers.Arrange } },
        Converters = { new Int32Converter(), new LooseJsonConverter() },
    };

    /// <summary>Reads what may be any value as a text, a long, a double, a truth value, or a map or list of those.</summary>
    [OutlivesReset]
    public static JsonSerializerOptions Plain => field ??= With(new PlainJsonConverter());

    /// <summary>The game's settings with converters that go before its own. Keep the result: it remembers the types it met.</summary>
    public static JsonSerializerOptions With(params JsonConverter[] converters)
    {
        var options = new JsonSerializerOptions(Options);
        for (var i = 0; i < converters.Length; i++)
            options.Converters.Insert(i, converters[i]);
        return options;
    }

    public static string Write(object? value, JsonSerializerOptions? options = null) =>
        JsonSerializer.Serialize(value, options ?? Options);

    /// <exception cref="JsonException">The text is broken, or a value can't mean what its member is; it tells where.</exception>
    public static T? Read<T>(string text, JsonSerializerOptions? options = null) =>
        JsonSerializer.Deserialize<T>(text, options ?? Options);

    /// <summary>The first text of each struct compiles code for it. This does that ahead, on a pool thread.</summary>
    public static Task WarmUp(params object[] samples) => Task.Run(() =>
    {
        foreach (var sample in samples)
            JsonSerializer.Deserialize(Write(sample), sample.GetType(), Options);
    });

    /// <summary>Gives a type to a value that was read without one.</summary>
    public static T? Convert<T>(object? value, JsonSerializerOptions? options = null) => Read<T>(Write(value, options), options);
}
