using System.Reflection;

namespace Cellora.Gallery;

/// <summary>
/// One sample of each page, popup and widget, with plausible data. The gallery shows and photographs them, and the tests click
/// through them.
/// </summary>
public static class Samples
{
    const BindingFlags Static = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    static readonly Dictionary<string, MethodInfo> methods = FindAll();

    public static IEnumerable<string> Names => methods.Keys.Order(StringComparer.Ordinal);

    /// <summary>Runs a sample, or else makes a template of the game as it is, and shows what comes of it.</summary>
    internal static void Show(string name, SteppedGame game)
    {
        var made = methods.TryGetValue(name, out var method) ? Run(method, game)
            : Templates.Has(name) ? Templates.Make(name)
            : throw new ArgumentException(
                $"There is no sample or template '{name}'. The gallery lists them when called without a name.");

        if (made is Task task)
            game.Finish(task);
        else if (made is Element { Parent: null } element and not Canvas)
            Scenes.Add(new Canvas { new Backdrop(), element });
        else if (made is SceneObject { Parent: null } thing)
            Scenes.Add(thing);
        if (PageManager.CurrentPage is null && PopupManager.CurrentPopup is not null)
            AddTable();
    }

    /// <summary>Takes the place of the page behind a popup.</summary>
    static void AddTable()
    {
        var camera = Scenes.Add(new Camera("table") { Depth = float.MinValue, Mask = 0 });
        camera.Add(new Canvas { Camera = camera, With = { new Backdrop() } });
    }

    static object? Run(MethodInfo method, SteppedGame game) =>
        method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, method.GetParameters().Length == 0 ? [] : [game], null);

    static Dictionary<string, MethodInfo> FindAll()
    {
        var found = new Dictionary<string, MethodInfo>(StringComparer.OrdinalIgnoreCase);
        foreach (var method in typeof(Samples).Assembly.GetTypes().SelectMany(static type => type.GetMethods(Static)))
        {
            if (method.GetCustomAttribute<SampleAttribute>() is not { } mark)
                continue;
            var name = mark.Name ?? method.Name;
            if (!found.TryAdd(name, method))
                throw new InvalidOperationException(
                    $"{method.DeclaringType} and {found[name].DeclaringType} both have a sample '{name}'.");
        }
        return found;
    }
}
