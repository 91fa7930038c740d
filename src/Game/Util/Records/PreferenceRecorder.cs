/*
 * Implements IRecorder on top of Preferences. Get and Set hand over to Read and Write, which pick
 * a storage form by type, and turn an exception from these into the default value or false, so
 * callers learn of a failure only from the result and a verbose log. Set doesn't call
 * Preferences.Save; that is what SaveAll is for.
 */
namespace Cellora;

/// <summary>Keeps each value in the preferences, under its own key. What is no plain value is stored as JSON.</summary>
class PreferenceRecorder : IRecorder
{
    public virtual T? Get<T>(string key, T? defaultValue)
    {
        if (!HasKey(key))
            return defaultValue;
        try
        {
            return (T?)Read(key, defaultValue);
        }
        catch (Exception)
        {
            Debugger.Verbose($"PreferenceRecorder.Get: Invalid Type. {typeof(T)}");
            return defaultValue;
        }
    }

    public virtual bool Set<T>(string key, T? value)
    {
        try
        {
            Write(key, value);
            return true;
        }
        catch (Exception)
        {
            Debugger.Verbose($"PreferenceRecorder.Set: Invalid Type. {typeof(T)}");
            return false;
        }
    }

    public virtual bool HasKey(string key) => Preferences.Has(key);

    public virtual void DeleteKey(string key) => Preferences.Delete(key);

    public virtual void SaveAll() => Preferences.Save();

    /// <summary>Refused: a recorder doesn't know which keys are its own, and the player's progress lies beside them.</summary>
    public virtual void DeleteAll() =>
        throw new NotSupportedException("The player's progress would go too. Delete single keys, or use a PreferenceDocument.");

    /// <summary>
    /// The runtime value of defaultValue decides, not T. A null matches no type pattern and so goes
    /// to JSON, which is how RecordBase loads its records.
    /// </summary>
    static object? Read<T>(string key, T? defaultValue) => defaultValue switch
    {
        int number => Preferences.GetInt(key, number),
        bool flag => Preferences.GetInt(key, flag ? 1 : 0) == 1,
        float number => Preferences.GetFloat(key, number),
        string text => Preferences.GetText(key, text),
        DateTime date => Preferences.GetText(key, date.ToExactString()).ToExactDateTime(),
        _ => Json.Read<T>(Preferences.GetText(key)),
    };

    /// <summary>
    /// The cases must mirror those in Read, or a stored value is read back in the wrong form.
    /// </summary>
    static void Write(string key, object? value)
    {
        switch (value)
        {
            case int number: Preferences.Set(key, number); break;
            case bool flag: Preferences.Set(key, flag ? 1 : 0); break;
            case float number: Preferences.Set(key, number); break;
            case string text: Preferences.Set(key, text); break;
            // Fractions of a second are dropped: 10:00:00.7 is read back as 10:00:00.
            case DateTime date: Preferences.Set(key, date.ToExactString()); break;
            default: Preferences.Set(key, Json.Write(value)); break;
        }
    }
}
