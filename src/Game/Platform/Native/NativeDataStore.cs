namespace Cellora;

/// <summary>
/// What the consent form has written down about the player, under the names that its standard gives. The store is the form's
/// own: the game only reads it, and deleting the preferences takes no consent away.
/// </summary>
[Guarded]
static class NativeDataStore
{
    static INativeDataStoreInterface? impl;

    static NativeDataStore() => App.Resetting += () => impl = null;

    static INativeDataStoreInterface Impl => impl ??=
        IAndroid.Current is { } phone ? new AndroidNativeDataStore(phone) : new FileNativeDataStore();

    /// <summary>Reads another system's store from now on.</summary>
    public static void Use(INativeDataStoreInterface store) => impl = store;

    public static int GetInt(string key, int defaultValue) => Impl.GetInt(key, defaultValue);

    public static float GetFloat(string key, float defaultValue) => Impl.GetFloat(key, defaultValue);

    public static string GetString(string key, string defaultValue) => Impl.GetString(key, defaultValue);
}
