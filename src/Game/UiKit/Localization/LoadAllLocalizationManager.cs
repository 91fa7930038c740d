/*
 * Fills the base manager's string tables and the asset caches from one resource folder, then lets
 * the base class initialise. Each name goes one of two ways: one with a known asset type is
 * loaded, rewrapped if its container is an old one, and passed to the cache helper for its kind;
 * any other is read as a JSON string table.
 */
namespace Cellora;

/// <summary>
/// Takes all that lies in <c>resources/Localization</c>: string tables, and the fonts and pictures that they name.
/// </summary>
[Guarded(GuardFamily.Utility)]
sealed class LoadAllLocalizationManager : BaseLocalizationManager
{
    const string Folder = "Localization";

    public override void Initialize()
    {
        LoadResources();
        // Comes last, so that the base class finds the tables already filled.
        base.Initialize();
    }

    void LoadResources()
    {
        // The order of the names matters: of two texts for the same language and key, the first
        // one loaded stays.
        foreach (var name in Resources.Names(Folder))
        {
            if (CacheAssets.TypeOf(name) is { } type)
                LoadResourceByType(LoadObsoleteResource(CacheAssets.Load(name, type)));
            else if (!LoadTable(name))
                Debugger.Error($"The string table '{name}' is damaged: some or all of its texts are missing.");
        }
    }

    bool LoadTable(string name) => localizationString.LoadStringInfosFromJson(Resources.Text(name)!);

    static object? LoadObsoleteResource(object? resource) => resource switch
    {
        FontCacheInfo old => new FontAssetCacheScriptable { fontAssets = old.fonts },
        MaterialCacheInfo old => new MaterialCacheScriptable { materials = old.materials },
        SpriteCacheInfo old => new SpriteCacheScriptable { sprites = old.sprites, atlases = old.atlases },
        _ => resource,
    };

    /// <summary>
    /// Null or an object of another type matches no branch and is dropped without a message.
    /// </summary>
    static void LoadResourceByType(object? resource)
    {
        if (resource is FontAssetCacheScriptable fonts)
            FontAssetCacheHelper.AddFontAssetCacheScriptable(fonts);
        else if (resource is MaterialCacheScriptable materials)
            MaterialCacheHelper.AddMaterialCacheScriptable(materials);
        else if (resource is SpriteCacheScriptable sprites)
            SpriteCacheHelper.AddSpriteCacheScriptable(sprites);
    }
}
