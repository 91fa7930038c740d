using System.Text.Json;

namespace Cellora.Analytics;

partial class EventParameters
{
    /// <summary>
    /// Reads the stored form of <see cref="Data"/>; of any other object the members become the named parameters.
    /// </summary>
    public static EventParameters? FromJson(string? json)
    {
        try
        {
            if (!JsonValidator.Validate(json))
                throw new JsonException($"EventParameters FromJson JSON validation Failed {json}");
            var members = Json.Read<OrderedDictionary<string, object?>>(json!)
                ?? throw new JsonException($"EventParameters FromJson Failed {json}");
            return new(members.ContainsKey(nameof(dict)) ? Json.Read<Data>(json!)! : new Data { dict = members });
        }
        catch (JsonException exception)
        {
            R7NLogger.LogWarning(exception.Message);
            return null;
        }
    }

    /// <summary>The named parameters alone; empty when one of them can't be written.</summary>
    public string ToJson()
    {
        try
        {
            return Json.Write(dict);
        }
        catch (Exception exception)
        {
            R7NLogger.Log($"EventParameters ToJson Failed {exception}");
            return "";
        }
    }

    /// <summary>The named parameters as a record; none when they don't fit it.</summary>
    public T? DeserializeFromDict<T>()
    {
        try
        {
            var json = ToJson();
            return JsonValidator.Validate(json) ? Json.Read<T>(json) : default;
        }
        catch (JsonException exception)
        {
            R7NLogger.Log($"EventParameters DeserializeFromDict Failed {exception}");
            return default;
        }
    }

    /// <summary>The content as it is stored.</summary>
    public sealed class Data
    {
        public OrderedDictionary<string, object?>? dict;
        public object?[]? array;
    }
}
