namespace Cellora;

/// <summary>Lists and tables as JSON. What can't be read is none.</summary>
[Guarded(GuardFamily.Platform)]
static class JsonExtensions
{
    /// <summary>Texts, numbers, truth values and whatever else the array holds.</summary>
    public static List<object?>? ArrayListFromJson(this string json) => ListFromJson<object?>(json);

    public static List<T>? ListFromJson<T>(this string json) => JsonValidator.Validate(json) ? Json.Read<List<T>>(json) : null;

    public static string ToJson(this Dictionary<string, string> table) => Json.Write(table);
}
