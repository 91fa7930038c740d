/*
 * Reads a settings object from a JSON resource on first use and shares it until App.Resetting;
 * without the resource, Instance is null.
 */
namespace Cellora.Utility;

/// <summary>Like <see cref="Cellora.SingletonScriptableBase{T}"/>, for settings that a build may leave out.</summary>
abstract class SingletonScriptableBase<T> where T : SingletonScriptableBase<T>, new()
{
    static T? instance;

    static SingletonScriptableBase() => App.Resetting += () => instance = null;

    public static T? Instance => instance ?? Load();

    public abstract string GetPathUnderResourcesFolder();

    protected virtual void OnInitialize() { }

    static T? Load()
    {
        // The extra T only supplies the path. A miss isn't remembered: the next Instance looks
        // again.
        if (Resources.Text(new T().GetPathUnderResourcesFolder()) is { } text)
            instance = Json.Read<T>(text);
        instance?.OnInitialize();
        return instance;
    }
}
