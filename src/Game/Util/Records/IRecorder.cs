namespace Cellora;

/// <summary>Keeps values of any type under text keys.</summary>
interface IRecorder
{
    /// <summary>The default when the key is missing or holds something else.</summary>
    T? Get<T>(string key, T? defaultValue);

    /// <summary>False when the value can't be stored; what was there remains.</summary>
    bool Set<T>(string key, T? value);

    bool HasKey(string key);

    void DeleteKey(string key);

    /// <summary>Makes sure that the values survive the game.</summary>
    void SaveAll();

    void DeleteAll();
}
