namespace Cellora;

/// <summary>The pictures that data names: tiles, badges, news. A season can put its own set in their place.</summary>
[Guarded(GuardFamily.Utility)]
static class SpriteCacheHelper
{
    static SpriteCacheHelper() => App.Resetting += () => SpriteCacheManager = null;

    public static SpriteCacheManager? SpriteCacheManager { get; private set; }

    /// <summary>Replaces everything that was added before, unless there is nothing to put in its place.</summary>
    public static void InitializeManually(SpriteCacheScriptable?[]? scriptables)
    {
        if (CacheAssets.HasAny(scriptables))
            SpriteCacheManager = new(scriptables!);
    }

    public static void AddSpriteCacheScriptable(SpriteCacheScriptable scriptable) =>
        (SpriteCacheManager ??= new()).AddSpriteCacheScriptable(scriptable);

    public static void RemoveSpriteCacheScriptable(SpriteCacheScriptable scriptable) =>
        SpriteCacheManager!.RemoveSpriteCacheScriptable(scriptable);

    public static void AddSpriteAtlasDynamically(SpriteAtlas spriteAtlas) => Manager()?.AddSpriteAtlas(spriteAtlas);

    public static void RemoveSpriteAtlasDynamically(SpriteAtlas spriteAtlas) => Manager()?.RemoveSpriteAtlas(spriteAtlas);

    public static SpriteImage? Get(string spriteName) => Manager()?.GetSprite(spriteName);

    static SpriteCacheManager? Manager()
    {
        if (SpriteCacheManager is null)
            Log.Error("The sprite cache is empty: add a SpriteCacheScriptable with its atlases at the start, see PuzzleSetup.");
        return SpriteCacheManager;
    }
}
