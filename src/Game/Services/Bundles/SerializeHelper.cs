using System.Text.Json;
using System.Text.Json.Serialization;

namespace Cellora.Services;

/// <summary>JSON of the bundles' catalogues. A failure is logged and gives nothing. No text chooses a type.</summary>
static class SerializeHelper
{
    public static readonly JsonSerializerOptions SerializerSettings = new(Json.Options)
    {
        WriteIndented = true,
        ReferenceHandler = ReferenceHandler.IgnoreCycles,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
    };

    public static string? Serialize(object? data)
    {
        try
        {
            return Json.Write(data, SerializerSettings);
        }
        catch (Exception exception)
        {
            Log.Error($"Json Serialize Error!!: {exception}, {data}");
            return null;
        }
    }

    public static T? Deserialize<T>(string? jsonStr)
    {
        try
        {
            return jsonStr == "" ? default : Json.Read<T>(jsonStr!, SerializerSettings);
        }
        catch (Exception exception)
        {
            Log.Error($"Json Deserialize Error!!: {exception}, {jsonStr}");
            return default;
        }
    }

    /// <summary>What can't be written leaves the stored text as it is.</summary>
    public static void SaveJson(string key, object? data)
    {
        if (Serialize(data) is { } text)
            Preferences.Set(key, text);
    }

    public static T? LoadJson<T>(string key) => Deserialize<T>(Preferences.GetText(key));
}
