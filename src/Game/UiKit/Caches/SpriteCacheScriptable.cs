namespace Cellora;

/// <summary>Pictures that are found by name once this was added to the sprite cache.</summary>
sealed class SpriteCacheScriptable
{
    public SpriteAtlas[] atlases = [];

    /// <summary>Each is kept under its own name and goes before one of the same name in an atlas.</summary>
    public SpriteImage[] sprites = [];
}
