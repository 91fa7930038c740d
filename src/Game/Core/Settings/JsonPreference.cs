namespace Cellora;

/// <summary>A record that the game remembers. Changes to it are stored with the next <see cref="Set"/>.</summary>
[Guarded(GuardFamily.Utility)]
sealed class JsonPreference<T>(string key) where T : class
{
    T? cache;

    public T? Get(T? defaultValue = null)
    {
        if (cache != null)
            return cache;
        var text = Preferences.GetText(key);
        return text.Length > 0 ? cache = Json.Read<T>(text) : defaultValue;
    }

    public void Set(T value)
    {
        Preferences.Set(key, Json.Write(value));
        cache = value;
    }
}
