using System.Text.Json;

namespace Cellora;

/// <summary>Reads an object from a shipped JSON text, anew each time.</summary>
[Guarded(GuardFamily.Utility)]
sealed class JsonTextAssetLoader<T>(string path, T defaultInstance) where T : class
{
    /// <summary>False, with the default instance, when the text is missing or unreadable.</summary>
    public bool TryLoad(out T? instance)
    {
        instance = defaultInstance;
        if (!Resources.Has(path) || Resources.Text(path) is not { } text)
            return false;

        try
        {
            instance = Json.Read<T>(text);
            return true;
        }
        catch (JsonException)
        {
            ColoredDebug.Log($"JSON conversion failed. {text}", DebugColor.Red);
            return false;
        }
    }

    /// <summary>A running game never changes what it was shipped with: this only says so.</summary>
    public void Save(T instance) => ColoredDebug.Log("This works only in the engine! Please check.", DebugColor.Red);
}
