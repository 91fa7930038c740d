namespace Cellora;

/// <summary>Loads the entry's record on first use, and stores it when told to.</summary>
abstract class ContextHolder<T> : ContextHolder where T : class, new()
{
    T? loaded;

    public T record
    {
        get
        {
            if (loaded == null)
                LoadContext();
            return loaded!;
        }
        set => loaded = value;
    }

    /// <summary>Reads the record anew; changes that were not saved are gone.</summary>
    public override void LoadContext()
    {
        loaded = new();
        if (string.IsNullOrEmpty(key))
        {
            Log.Warning($"ContextHolder key is null for Type : {typeof(T).FullName}");
            return;
        }
        var text = JsonFileSystem.LoadContext(key);
        if (!string.IsNullOrEmpty(text))
            loaded = Parse(key, text);
    }

    /// <summary>Stores nothing as long as the record was never read.</summary>
    public override void SaveContext()
    {
        if (loaded != null && !string.IsNullOrEmpty(key))
            JsonFileSystem.SaveContext(key, RecordJsonWriter.Write(loaded, pretty: false));
    }

    // One broken text must not take the level list and the star count with it.
    static T Parse(string key, string text)
    {
        try
        {
            return RecordJsonReader.ReadForgiving<T>(text) ?? new();
        }
        catch (Exception broken)
        {
            R7NLogger.LogWarning(
                $"The record {key} is broken and starts anew; its text is kept as {key}.broken: {broken.Message}");
            JsonFileSystem.SaveContext(key + ".broken", text);
            return new();
        }
    }
}
