namespace Cellora;

/// <summary>On a phone: the preferences that Android gives every program by default. The consent form writes there.</summary>
sealed class AndroidNativeDataStore(IAndroid phone) : INativeDataStoreInterface
{
    public int GetInt(string key, int defaultValue) => GetValue(defaultValue, store => store.GetInt(key, defaultValue));

    public float GetFloat(string key, float defaultValue) => GetValue(defaultValue, store => store.GetFloat(key, defaultValue));

    public string GetString(string key, string defaultValue) =>
        GetValue(defaultValue, store => store.GetString(key, defaultValue));

    /// <summary>What can't be read counts as absent: a made-up 0 could pass for the player's answer.</summary>
    T GetValue<T>(T defaultValue, Func<ISharedPreferences, T> read) =>
        Attempt.To("Reading the shared preferences", defaultValue, () =>
        {
            var activity = phone.Activity;
            using var store = activity.OpenSharedPreferences($"{activity.PackageName}_preferences");
            return read(store);
        });
}
