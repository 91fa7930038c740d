namespace Cellora.Engine;

/// <summary>The loaded scenes. A scene is a template: its root holds what the template builds, and everything new joins the current one.</summary>
public static class Scenes
{
    static readonly List<SceneObject> roots = [];
    static readonly List<object> doomed = [];

    static SceneObject? persistent;

    /// <summary>The scene that new objects join, and that falls when another one opens.</summary>
    public static SceneObject Current { get; private set; } = OpenRoot("");

    /// <summary>Holds what survives scene changes.</summary>
    public static SceneObject Persistent => persistent ??= OpenRoot("Persistent");

    public static IReadOnlyList<SceneObject> Loaded => roots;

    /// <summary>Raised with a scene's name once it is open.</summary>
    public static OrderedEvent<string> Opened { get; } = new("Scene listener");

    /// <summary>Brings an object to life in the current scene.</summary>
    public static T Add<T>(T item) where T : SceneObject
    {
        Current.Add(item);
        return item;
    }

    /// <summary>Brings an object to life, or moves a living one, to where scene changes don't reach it.</summary>
    public static T Keep<T>(T item) where T : SceneObject
    {
        if (item.ActiveInTree)
            item.AttachKeepingWorld(Persistent);
        else
            item.AttachTo(Persistent);
        return item;
    }

    /// <summary>Replaces the current scene. One that is unknown or can't be built throws, and the current one stays.</summary>
    public static void Open(string name) => Replace(Build(name));

    /// <summary>Opens a scene beside the current one.</summary>
    public static SceneObject OpenBeside(string name)
    {
        var scene = Build(name);
        Show(scene);
        return scene;
    }

    /// <summary>Prepares a scene while the current one goes on; see <see cref="SceneLoad"/>.</summary>
    public static SceneLoad Load(string name) => new(name, Replace);

    /// <summary>The same, but the former scene stays until it is closed. New objects join the new one from its start on.</summary>
    public static SceneLoad LoadBeside(string name) => new(name, static scene => Show(Current = scene));

    /// <summary>When it was the current one, new objects join the one that was opened last.</summary>
    public static void Close(SceneObject scene)
    {
        DestroyNow(scene);
        if (scene == Current)
            Current = roots.FindLast(static root => root != persistent) ?? OpenRoot("");
    }

    /// <summary>The first living component or object of this type in all scenes.</summary>
    public static T? Find<T>(bool inactive = false) where T : class
    {
        foreach (var root in roots)
            if (root.FindBelow<T>(inactive) is { } found)
                return found;
        return null;
    }

    public static List<T> FindAll<T>(bool inactive = false) where T : class
    {
        var found = new List<T>();
        foreach (var root in roots)
            found.AddRange(root.FindAllBelow<T>(inactive));
        return found;
    }

    /// <summary>An object by a path from the top of a scene, such as "/3.GameScene/IntroScene".</summary>
    public static SceneObject? At(string path)
    {
        foreach (var root in roots)
            if (root.Child(path.TrimStart('/')) is { } found)
                return found;
        return null;
    }

    internal static SceneObject Build(string name) => Templates.Has(name)
        ? new(name) { Templates.Make(name)! }
        : throw new ArgumentException($"No scene '{name}'; add it with Templates.Add.", nameof(name));

    internal static void Replace(SceneObject scene)
    {
        var former = Current;
        Current = scene;
        DestroyNow(former);
        Show(scene);
    }

    internal static void Destroy(SceneObject item)
    {
        if (item.IsDestroyed)
            return;
        Bury(item);
        item.Parent?.OnChildrenChanged();
        RemoveLater(item);
    }

    internal static void RemoveLater(SceneObject item) => doomed.Add(item);

    internal static void Destroy(Component component)
    {
        if (component.IsDestroyed)
            return;
        component.IsDestroyed = true;
        doomed.Add(component);
    }

    /// <summary>Takes away what was destroyed in this frame.</summary>
    internal static void Sweep()
    {
        for (var i = 0; i < doomed.Count; i++)
            if (doomed[i] is SceneObject item)
                DestroyNow(item);
            else if (doomed[i] is Component component)
                Remove(component);
        doomed.Clear();
    }

    internal static void Reset()
    {
        foreach (var root in roots.ToArray())
            DestroyNow(root);
        Sweep();
        roots.Clear();
        Opened.Clear();
        persistent = null;
        Current = OpenRoot("");
    }

    static SceneObject OpenRoot(string name)
    {
        var root = new SceneObject(name);
        roots.Add(root);
        root.IsSceneRoot = true;
        return root;
    }

    static void Show(SceneObject scene)
    {
        roots.Add(scene);
        scene.IsSceneRoot = true;
        Opened.Raise(scene.Name);
    }

    static void Bury(SceneObject item)
    {
        item.IsDestroyed = true;
        foreach (var component in item.Components)
            component.IsDestroyed = true;
        foreach (var child in item.Children)
            Bury(child);
    }

    internal static void DestroyNow(SceneObject item)
    {
        Bury(item);
        Dismantle(item);
        item.IsSceneRoot = false;
        roots.Remove(item);
        item.AttachTo(null);
    }

    static void Dismantle(SceneObject item)
    {
        item.IsDestroyed = true; // it may have joined since its parent was destroyed
        foreach (var component in item.Components.ToArray())
            Remove(component);
        foreach (var child in item.Children.ToArray())
            Dismantle(child);
    }

    static void Remove(Component component)
    {
        component.IsDestroyed = true;
        Hooks.Destroy(component);
        component.Owner.Forget(component);
    }
}
