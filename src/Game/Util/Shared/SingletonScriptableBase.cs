namespace Cellora;

/// <summary>Settings that ship with the game as a JSON file, loaded when first asked for and shared by everybody.</summary>
abstract class SingletonScriptableBase<T> where T : SingletonScriptableBase<T>, new()
{
    static T? instance;

    static SingletonScriptableBase() => App.Resetting += () => instance = null;

    public static T Instance => instance ?? Load();

    /// <summary>The file's name below the resources. An ending ".asset" is overlooked.</summary>
    public abstract string GetPathUnderResourcesFolder();

    /// <summary>Loads the file again.</summary>
    public void Initialize() => Load();

    protected virtual void OnInitialize() { }

    static T Load()
    {
        instance = null;
        var path = new T().GetPathUnderResourcesFolder().Replace(".asset", "");
        var text = Resources.Text(path)
            ?? throw new FileNotFoundException($"{typeof(T).Name} needs the file '{path}.json' in the resources.");
        instance = Json.Read<T>(text)!;
        instance.OnInitialize();
        return instance;
    }
}
