namespace Cellora;

/// <summary>
/// Finds pictures by name: first those it knows already, then in the atlases, in the order in which these were added.
/// </summary>
[Guarded(GuardFamily.Utility)]
sealed class SpriteCacheManager
{
    /// <summary>Each atlas with the names that were taken from it.</summary>
    readonly OrderedDictionary<SpriteAtlas, List<string>> atlasCache = [];
    readonly Dictionary<string, SpriteImage> spriteCache = [];

    public SpriteCacheManager() { }

    /// <summary>Fails as a whole when two pictures have the same name.</summary>
    public SpriteCacheManager(SpriteCacheScriptable[] scriptables)
    {
        foreach (var sprite in scriptables.SelectMany(static scriptable => scriptable.sprites))
            spriteCache.Add(sprite.Name, sprite);
        foreach (var atlas in scriptables.SelectMany(static scriptable => scriptable.atlases))
            atlasCache.Add(atlas, []);
    }

    /// <summary>Stops at the first name or atlas that is there already.</summary>
    public void AddSpriteCacheScriptable(SpriteCacheScriptable scriptable)
    {
        foreach (var sprite in scriptable.sprites)
            spriteCache.Add(sprite.Name, sprite);
        foreach (var atlas in scriptable.atlases)
            AddSpriteAtlas(atlas);
    }

    public void RemoveSpriteCacheScriptable(SpriteCacheScriptable scriptable)
    {
        foreach (var sprite in scriptable.sprites)
            spriteCache.Remove(sprite.Name);
        foreach (var atlas in scriptable.atlases)
        {
            atlasCache[atlas].ForEach(name => spriteCache.Remove(name));
            atlasCache.Remove(atlas);
        }
    }

    public void AddSpriteAtlas(SpriteAtlas atlas) => atlasCache.Add(atlas, []);

    public void RemoveSpriteAtlas(SpriteAtlas atlas)
    {
        if (!atlasCache.Remove(atlas, out var names))
            return;
        names.ForEach(name => spriteCache.Remove(name));
    }

    public SpriteImage? GetSprite(string spriteName)
    {
        if (spriteCache.TryGetValue(spriteName, out var known))
            return known;

        foreach (var (atlas, names) in atlasCache)
            if (atlas.GetSprite(spriteName) is { } found)
            {
                names.Add(spriteName);
                return spriteCache[spriteName] = found;
            }
        Log.Info($"<color=red> CANNOT FIND SPRITE: {spriteName}</color>");
        return null;
    }
}
