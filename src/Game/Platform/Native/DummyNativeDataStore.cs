/*
 * Answers each read with the caller's own default, whatever the key, and logs which read was asked
 * for.
 */
using System.Runtime.CompilerServices;

namespace Cellora;

/// <summary>For a system without any such store.</summary>
sealed class DummyNativeDataStore : INativeDataStoreInterface
{
    public int GetInt(string key, int defaultValue) => Lacking(defaultValue);

    public float GetFloat(string key, float defaultValue) => Lacking(defaultValue);

    public string GetString(string key, string defaultValue) => Lacking(defaultValue);

    /// <summary>
    /// The compiler fills in the calling method's name, so GetInt logs "GetInt".
    /// </summary>
    static T Lacking<T>(T defaultValue, [CallerMemberName] string operation = "")
    {
        Log.Info($"this is DummyNativeDataStore :: {operation}");
        return defaultValue;
    }
}
