using System.Text.Json;

namespace Cellora;

/// <summary>Settings that ship with the game as a JSON file, loaded when first asked for and shared by everybody.</summary>
abstract class SingletonScriptableBase<T> where T : SingletonScriptableBase<T>, new()
{
    static T? instance;

    static SingletonScriptableBase() => App.Resetting += () => instance = null;

    public static T Instance => instance ?? Load();

    public static bool IsLoaded => instance is not null;

    /// <summary>The file's name below the resources. An ending ".asset" is overlooked.</summary>
    public abstract string GetPathUnderResourcesFolder();

    /// <summary>Loads the file again.</summary>
    public void Initialize() => Load();

    protected virtual void OnInitialize() { }

    /// <summary>Whether the game goes on with empty settings when the file is missing or broken.</summary>
    protected virtual bool IsOptional => false;

    static T Load()
    {
        instance = null;
        var empty = new T();
        try
        {
            instance = Read(empty.GetPathUnderResourcesFolder().Replace(".asset", ""));
        }
        catch (Exception failure) when (empty.IsOptional && failure is FileNotFoundException or JsonException)
        {
            Log.Error($"{typeof(T).Name} stays empty: {failure.Message}");
            instance = empty;
        }
        instance.OnInitialize();
        return instance;
    }

    static T Read(string path) => Json.Read<T>(Resources.Text(path)
        ?? throw new FileNotFoundException($"{typeof(T).Name} needs the file '{path}.json' in the resources."))!;
}
