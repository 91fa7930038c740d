using System.Text.Json.Nodes;

namespace Cellora;

/// <summary>
/// What the consent form has written down about the player, under the names that its standard gives. The file is the form's own: the
/// game only reads it, and deleting the preferences takes no consent away.
/// </summary>
static class NativeDataStore
{
    const string FileName = "consents.json";

    public static int GetInt(string key, int defaultValue) => GetValue(key, defaultValue);

    public static float GetFloat(string key, float defaultValue) => GetValue(key, defaultValue);

    public static string GetString(string key, string defaultValue) => GetValue(key, defaultValue);

    /// <summary>Looks anew each time: the form may have been answered a moment ago.</summary>
    static T GetValue<T>(string key, T defaultValue) =>
        Read()?[key] is JsonValue value && value.TryGetValue(out T? found) ? found : defaultValue;

    [Guarded]
    static JsonObject? Read()
    {
        var path = Path.Combine(Device.DataFolder, FileName);
        return File.Exists(path) ? JsonNode.Parse(File.ReadAllText(path)) as JsonObject : null;
    }
}
