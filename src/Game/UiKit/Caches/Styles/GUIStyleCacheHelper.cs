namespace Cellora;

/// <summary>The styles that data names.</summary>
[Guarded(GuardFamily.Utility)]
static class GUIStyleCacheHelper
{
    static GUIStyleCacheHelper() => App.Resetting += () => GUIStyleCacheManager = null;

    public static GUIStyleCacheManager? GUIStyleCacheManager { get; private set; }

    /// <summary>Replaces the former styles, unless there is nothing to put in their place.</summary>
    public static void InitializeManually(GUIStyleCacheScriptable?[]? scriptables)
    {
        if (CacheAssets.HasAny(scriptables))
            GUIStyleCacheManager = new(scriptables!);
    }

    public static GUIStyle? Get(string guiStyleName)
    {
        if (GUIStyleCacheManager is null)
            Log.Error("The style cache is empty: list the styles in resources/GUIStyleCacheScriptable.json.");
        return GUIStyleCacheManager?.Get(guiStyleName);
    }
}
