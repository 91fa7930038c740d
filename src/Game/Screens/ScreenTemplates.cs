namespace Cellora;

/// <summary>The pages, popups and overlays that can be opened by name. Each is built when it is first needed.</summary>
static class ScreenTemplates
{
    const string Suffix = "Handler";

    static readonly Dictionary<string, Type> handlers = [];

    static ScreenTemplates() => App.Resetting += handlers.Clear;

    public static IEnumerable<string> Names => handlers.Keys;

    /// <param name="name">That of the class without "Handler", unless it says something else.</param>
    public static void Add<T>(string? name = null) where T : ScreenHandler, new() =>
        Add(name ?? typeof(T).Name.Replace(Suffix, ""), static () => new T());

    /// <summary>For a handler that serves several names, each with settings of its own.</summary>
    public static void Add<T>(string name, Func<T> make) where T : ScreenHandler
    {
        handlers[name] = typeof(T);
        Templates.Add(name, () => make().Build(name));
    }

    /// <summary>Whether the name stands for a screen of this kind; nothing is built to find out.</summary>
    public static bool Has<T>(string name) => handlers.GetValueOrDefault(name)?.IsAssignableTo(typeof(T)) == true;

    /// <summary>
    /// A hidden copy under the parent, whose hooks run when it is first shown. Nothing for a name of another kind.
    /// </summary>
    public static T? Make<T>(string name, SceneObject parent) where T : class
    {
        if (!Has<T>(name) || Templates.Make(name) is not { } copy || copy.FindComponent<T>() is not { } handler)
            return null;
        copy.Active = false;
        parent.Add(copy);
        return handler;
    }
}
