using System.Text.Json;

namespace Cellora;

/// <summary>
/// Whole objects in the preferences, in a form that nobody reads by chance. Only what the caller names is made from it: a text
/// that was tampered with can't bring in other types.
/// </summary>
[Guarded(GuardFamily.Platform)]
static class PreferenceSerializer
{
    public static void Save(string prefKey, object serializableObject)
    {
        Assertion.Check(serializableObject != null, "PreferenceSerializer.Save SerializableObject instance is null");
        Preferences.Set(prefKey, Encode(serializableObject));
    }

    public static T? Load<T>(string prefKey) => Preferences.Has(prefKey) ? Decode<T>(Preferences.GetText(prefKey)) : default;

    public static string Encode(object? serializableObject) =>
        Convert.ToBase64String(JsonSerializer.SerializeToUtf8Bytes(serializableObject, Json.Options));

    public static T? Decode<T>(string serialized) =>
        JsonSerializer.Deserialize<T>(Convert.FromBase64String(serialized), Json.Options);
}
