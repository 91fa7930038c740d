using System.Globalization;
using System.Text.Json;

namespace Cellora;

/// <summary>
/// Switches and numbers that a build ships with: truth values, whole numbers, floats and texts. The first default given for a
/// missing one holds for the rest of the run.
/// </summary>
static class Configuration
{
    public const string FileName = "r7nmodule.configuration";

    static Dictionary<string, object?>? dictionary;

    static Configuration() => App.Resetting += () => dictionary = null;

    public static T Get<T>(string key, T defaultValue)
    {
        if (!IsTypeValid(typeof(T)))
            return defaultValue;
        if (dictionary == null)
            LoadOrCreate();
        return GetValueFromDictionary(key, defaultValue);
    }

    /// <summary>For callers that wait; see <see cref="LoadOrCreateAsync"/>.</summary>
    public static Task<T> GetAsync<T>(string key, T defaultValue)
    {
        var start = Clock.RealTime;
        var value = Get(key, defaultValue);
        Corvane.Debugger.Verbose(FormattableString.Invariant($"Configuration LoadTime : {Clock.RealTime - start}"));
        return Task.FromResult(value);
    }

    /// <summary>Holds until the file is loaded again.</summary>
    public static void Set<T>(string key, T value)
    {
        if (!IsTypeValid(typeof(T)))
            return;
        if (dictionary == null)
            LoadOrCreate();
        dictionary![key] = value;
    }

    /// <summary>A file that is damaged or can't be opened changes nothing: the game could not start without an answer.</summary>
    public static void LoadOrCreate() => dictionary = Read() ?? dictionary ?? [];

    /// <summary>Ends at once: the file is too small to be worth a frame.</summary>
    public static Task LoadOrCreateAsync()
    {
        LoadOrCreate();
        return Task.CompletedTask;
    }

    [Guarded(GuardFamily.Diagnostics)]
    static Dictionary<string, object?>? Read()
    {
        var json = Resources.Text(FileName) ?? "{}";
        try
        {
            return Json.Read<Dictionary<string, object?>>(json);
        }
        catch (JsonException)
        {
            Log.Error($"{json} cannot be deserialized from JSON.");
            return null;
        }
    }

    static bool IsTypeValid(Type type)
    {
        var isValid = type == typeof(bool) || type == typeof(int) || type == typeof(float) || type == typeof(string);
        if (!isValid)
            Log.Error($"{type.Name} is not supported! Only the basic types of the dictionary can be used");
        return isValid;
    }

    static T GetValueFromDictionary<T>(string key, T defaultValue)
    {
        var value = dictionary!.GetValueOrDefault(key) ?? (dictionary![key] = defaultValue);
        if (value is T found)
            return found;
        try
        {
            return (T)Convert.ChangeType(value, typeof(T), CultureInfo.InvariantCulture)!;
        }
        catch (InvalidCastException)
        {
            Log.Info($"Casting to {typeof(T).Name} failed >> key : {key}, value : {value}");
            return defaultValue;
        }
    }
}
