/*
 * Stores values untyped in a dictionary and settles their type only in Get, by the caller's
 * default. A value that doesn't fit is logged and answered with that default, so a caller can't
 * tell it from a missing key.
 */
using System.Globalization;

namespace Cellora;

/// <summary>Forgets everything with the game.</summary>
class MemoryRecorder : IRecorder
{
    protected readonly Dictionary<string, object?> records = [];

    public virtual T? Get<T>(string key, T? defaultValue)
    {
        if (!HasKey(key))
            return defaultValue;
        try
        {
            var value = records[key];
            // Unboxing needs the exact type: a stored double 1.5 can't be cast to float, but with
            // a default of 0f it is converted.
            if (defaultValue is int or long or float or double) // numbers that went through JSON come back as another kind
                value = Convert.ChangeType(value, defaultValue.GetType(), CultureInfo.InvariantCulture);
            // A stored null comes back as null for a reference type, not as the default.
            return (T?)value;
        }
        catch (Exception exception)
        {
            Debugger.Verbose($"MemoryRecorder.Get: Invalid Type: {key}, {exception.Message}");
            return defaultValue;
        }
    }

    public virtual bool Set<T>(string key, T? value)
    {
        records[key] = value;
        return true;
    }

    public virtual bool HasKey(string key) => records.ContainsKey(key);

    public virtual void DeleteKey(string key) => records.Remove(key);

    public virtual void SaveAll() { }

    public virtual void DeleteAll() => records.Clear();
}
