namespace Cellora;

/// <summary>Shows and closes overlays by name. Each is built at its first showing and kept until its scene goes.</summary>
[Guarded(GuardFamily.Utility)]
static class OverlayManager
{
    static readonly Dictionary<string, OverlayHandler> overlays = [];

    static OverlayManager() => App.Resetting += overlays.Clear;

    /// <summary>Fails for a name that is taken; one that went with its scene has given it back.</summary>
    public static void Add(string name, OverlayHandler overlay)
    {
        if (!IsAlive(overlays.GetValueOrDefault(name)))
            overlays.Remove(name);
        overlays.Add(name, overlay);
    }

    public static void Remove(string name) => overlays.Remove(name);

    public static bool IsActive(string name) => Find(name) is { Owner.Active: true };

    public static void Show(string name, object? param = null)
    {
        if ((Find(name) ?? Make(name)) is not { Owner.Active: false } overlay)
            return;
        overlay.Show();
        overlay.OnWillEnter(param);
        overlay.OnDidEnter(param);
    }

    public static void Close(string name)
    {
        if (Find(name) is not { Owner.Active: true } overlay)
            return;
        try
        {
            overlay.OnWillLeave();
            overlay.OnDidLeave();
        }
        finally { overlay.Hide(); }
    }

    static OverlayHandler? Find(string name)
    {
        if (overlays.TryGetValue(name, out var overlay) && IsAlive(overlay))
            return overlay;
        if (!ScreenTemplates.Has<OverlayHandler>(name))
            Debugger.Warning($"There is no overlay '{name}': add it with ScreenTemplates.Add in the setup of its folder.");
        return null;
    }

    static OverlayHandler? Make(string name) =>
        ScreenTemplates.Make<OverlayHandler>(name, ScreenRoots.Overlays) is { } made ? overlays[name] = made : null;
}
