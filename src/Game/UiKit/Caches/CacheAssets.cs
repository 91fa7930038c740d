using System.Text.Json;

namespace Cellora;

/// <summary>
/// Reads the files that list fonts, materials, styles and pictures. Such a file is named like its type, with anything and a dot
/// before it: <c>korean.FontAssetCacheScriptable.json</c>.
/// </summary>
static class CacheAssets
{
    static readonly Type[] types =
    [
        typeof(FontAssetCacheScriptable), typeof(MaterialCacheScriptable), typeof(SpriteCacheScriptable),
        typeof(GUIStyleCacheScriptable), typeof(FontCacheInfo), typeof(MaterialCacheInfo), typeof(SpriteCacheInfo),
    ];

    static readonly JsonSerializerOptions options = Json.With(
        new ByNameConverter<SpriteImage>(Sprites.Find),
        new ByNameConverter<SpriteAtlas>(static folder => new ShippedSprites(folder)));

    /// <summary>Nothing for a file of another kind.</summary>
    public static Type? TypeOf(string name) => Array.Find(types, type => type.Name == name.Split('/', '.')[^1]);

    /// <summary>The file that has just the name of the type. Nothing when none ships.</summary>
    public static T? Load<T>() where T : class => Resources.Has(typeof(T).Name) ? (T?)Load(typeof(T).Name, typeof(T)) : null;

    public static object? Load(string name, Type type)
    {
        try { return JsonSerializer.Deserialize(Resources.Text(name)!, type, options); }
        catch (JsonException damage)
        {
            Log.Error($"The list '{name}' in the resources is damaged: {damage.Message}");
            return null;
        }
    }

    /// <summary>False when there is nothing among them to fill a cache with.</summary>
    public static bool HasAny(object?[]? scriptables) => scriptables?.Any(static scriptable => scriptable is not null) ?? false;
}
