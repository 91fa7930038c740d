/*
 * Material lookup by name over one shared cache, which is null until InitializeManually or
 * AddMaterialCacheScriptable creates it. App.Resetting drops it, and it has to be filled again.
 * Until then Get logs an error and returns null.
 */
namespace Cellora;

/// <summary>The materials that data names.</summary>
[Guarded(GuardFamily.Utility)]
static class MaterialCacheHelper
{
    static MaterialCacheHelper() => App.Resetting += () => MaterialCacheManager = null;

    public static MaterialCacheManager? MaterialCacheManager { get; private set; }

    /// <summary>Replaces everything that was added before, unless there is nothing to put in its place.</summary>
    public static void InitializeManually(MaterialCacheScriptable?[]? scriptables)
    {
        // An array of only nulls, such as [null] when no list ships, leaves the present cache as
        // it is.
        if (CacheAssets.HasAny(scriptables))
            MaterialCacheManager = new(scriptables!);
    }

    /// <summary>
    /// Starts an empty cache when there is none, so it needs no InitializeManually before it.
    /// </summary>
    public static void AddMaterialCacheScriptable(MaterialCacheScriptable scriptable) =>
        (MaterialCacheManager ??= new()).Add(scriptable.materials);

    public static void RemoveMaterialCacheScriptable(MaterialCacheScriptable scriptable) =>
        MaterialCacheManager!.Remove(scriptable.materials);

    public static Material? Get(MaterialType materialType) => Get(materialType.MaterialName);

    public static Material? Get(string materialName)
    {
        if (MaterialCacheManager is null)
            Log.Error("The material cache is empty: list the materials in resources/MaterialCacheScriptable.json.");
        return MaterialCacheManager?.Get(materialName);
    }
}
