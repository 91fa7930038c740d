/*
 * Finds methods marked with key attributes by reflection, and hands them as KeyRegistry entries to
 * the one HotKeyView, which watches the keyboard. Initialize makes that view and registers the
 * global keys. A page or popup adds its own keys with AddKeyBindings, and must pass the same
 * object to RemoveKeyBindings, since entries are matched by reference.
 */
using System.Reflection;

namespace Cellora.Tools;

/// <summary>The developers' keys. Until they are initialised there are none, and all calls here do nothing.</summary>
[Guarded(GuardFamily.Utility)]
static class HotKeyHelper
{
    const BindingFlags OwnStatics =
        BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static HotKeyHelper() => App.Resetting += static () => HotKeyView = null;

    public static HotKeyView? HotKeyView { get; private set; }

    /// <summary>A second call brings back global keys that were removed, and doubles none.</summary>
    public static void Initialize()
    {
        HotKeyView ??= Scenes.Keep(Templates.Make(nameof(HotKeyView))!).FindComponent<HotKeyView>()!;
        // Null stands for the global keys, so the entries of pages and popups stay.
        HotKeyView.RemoveKeyRegistry(null);
        var methods = typeof(HotKeyHelper).Assembly.GetTypes().SelectMany(static type => type.GetMethods(OwnStatics));
        foreach (var registry in KeyRegistry.Of<GlobalHotKeyAttribute>(null, methods))
            HotKeyView.AddKeyRegistry(registry);
    }

    /// <summary>
    /// The default flags find public instance methods, inherited ones included; marks on private or
    /// static methods need other flags.
    /// </summary>
    public static void AddKeyBindings(object caller, BindingFlags bindingFlags = BindingFlags.Public | BindingFlags.Instance)
    {
        if (HotKeyView is null)
            return;
        foreach (var registry in KeyRegistry.Of<HotKeyAttribute>(caller, caller.GetType().GetMethods(bindingFlags)))
            HotKeyView.AddKeyRegistry(registry);
    }

    public static void RemoveKeyBindings(object caller) => HotKeyView?.RemoveKeyRegistry(caller);

    public static void RemoveAllKeyRegistries() => HotKeyView?.RemoveAllKeyRegistries();

    public static void DisableHotKey() => HotKeyView?.Disabled = true;

    public static void EnableHotKey() => HotKeyView?.Disabled = false;

    /// <summary>
    /// Goes by steps: from 0.1 the first press gives 1, the next 10, and there it stays. The method
    /// below steps back the same way.
    /// </summary>
    [GlobalHotKey("Game speed up", Key.RightBracket, Key.LeftAlt)]
    public static void FastenTimeScale() => Clock.Scale = Clock.Scale < 1 ? 1 : 10;

    [GlobalHotKey("Game speed down", Key.LeftBracket, Key.LeftAlt)]
    public static void SlowDownTimeScale() => Clock.Scale = Clock.Scale > 1 ? 1 : 0.1f;
}
