/*
 * Maps names to scene objects; WhiteBoardComponent enters its owner here under its type's name and
 * finds it again through the typed Read.
 */
namespace Cellora;

/// <summary>Scene objects that anybody can reach by a name.</summary>
[Guarded(GuardFamily.Utility)]
sealed class WhiteBoard : Singleton<WhiteBoard>
{
    readonly Dictionary<string, SceneObject> boards = [];

    public void Write(string key, SceneObject value) => boards[key] = value;

    public void Erase(string key) => boards.Remove(key);

    public SceneObject? Read(string key) => boards.GetValueOrDefault(key);

    /// <summary>
    /// Unlike the untyped Read, this answers null for an object that is no longer alive.
    /// </summary>
    public T? Read<T>(string key) where T : class => Read(key) is { } found && IsAlive(found) ? found.FindComponent<T>() : null;
}
