namespace Cellora;

/// <summary>The former shape of a <see cref="SpriteCacheScriptable"/>, still read beside the string tables.</summary>
sealed class SpriteCacheInfo
{
    public SpriteAtlas[] atlases = [];
    public SpriteImage[] sprites = [];
}
