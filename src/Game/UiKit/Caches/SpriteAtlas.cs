namespace Cellora;

/// <summary>Many pictures that are searched by name.</summary>
abstract class SpriteAtlas
{
    /// <summary>Nothing, and no complaint, when the picture isn't one of these.</summary>
    public abstract SpriteImage? GetSprite(string name);
}
