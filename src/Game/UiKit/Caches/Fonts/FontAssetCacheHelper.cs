/*
 * Font lookup by name over one shared cache. The first access to the property runs Load, which
 * takes in the shipped list if there is one. App.Resetting drops the cache, so the next access
 * loads it anew, without what was added by hand.
 */
namespace Cellora;

/// <summary>The fonts that data names. The shipped ones are loaded at the first use.</summary>
[Guarded(GuardFamily.Utility)]
static class FontAssetCacheHelper
{
    static FontAssetCacheManager? fontAssetCacheManager;

    static FontAssetCacheHelper() => App.Resetting += () => fontAssetCacheManager = null;

    public static FontAssetCacheManager FontAssetCacheManager => fontAssetCacheManager ?? Load();

    /// <summary>Adds them to those that are there.</summary>
    public static void InitializeManually(FontAssetCacheScriptable[] scriptables) =>
        Array.ForEach(scriptables, AddFontAssetCacheScriptable);

    public static void AddFontAssetCacheScriptable(FontAssetCacheScriptable scriptable) =>
        FontAssetCacheManager.Add(scriptable.fontAssets);

    public static void RemoveFontAssetCacheScriptable(FontAssetCacheScriptable scriptable) =>
        FontAssetCacheManager.Remove(scriptable.fontAssets);

    public static FontAsset? Get(string name) => FontAssetCacheManager.Get(name);

    static FontAssetCacheManager Load()
    {
        // Set before the list is added: adding reads the property, which would call Load again
        // without end while this is null.
        fontAssetCacheManager = new();
        if (CacheAssets.Load<FontAssetCacheScriptable>() is { } shipped)
            AddFontAssetCacheScriptable(shipped);
        return fontAssetCacheManager;
    }
}
