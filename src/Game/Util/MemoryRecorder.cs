/*
 * Keeps values as objects in a dictionary that derived classes can reach. Get asks HasKey, then
 * converts or casts what is stored; if that fails, the failure is logged and the caller gets the
 * default.
 */
using System.Globalization;

namespace Cellora;

/// <summary>Forgets everything with the game.</summary>
public class MemoryRecorder : IRecorder
{
    protected readonly Dictionary<string, object?> records = [];

    public virtual T? Get<T>(string key, T? defaultValue)
    {
        if (!HasKey(key))
            return defaultValue;
        try
        {
            // The default picks the conversion: with 0, a stored 5.0 comes back as the int 5. A
            // null default for an int? leads to a plain cast, which fails on a stored long.
            var isNumber = defaultValue is int or long or float or double; // JSON has only one kind, so they come back as another
            return (T?)(isNumber ? Convert.ChangeType(records[key], defaultValue!.GetType(), CultureInfo.InvariantCulture) : records[key]);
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
