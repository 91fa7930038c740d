using System.Text.Json.Nodes;

namespace Cellora;

/// <summary>On a desktop: a JSON file beside the preferences.</summary>
sealed class FileNativeDataStore : INativeDataStoreInterface
{
    const string FileName = "consents.json";

    public int GetInt(string key, int defaultValue) => GetValue(key, defaultValue);

    public float GetFloat(string key, float defaultValue) => GetValue(key, defaultValue);

    public string GetString(string key, string defaultValue) => GetValue(key, defaultValue);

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
