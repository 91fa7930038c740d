namespace Cellora;

/// <summary>The drawings in <c>resources/sprites</c>.</summary>
sealed class ShippedSprites : SpriteAtlas
{
    public override SpriteImage? GetSprite(string name) => Resources.Has($"sprites/{name}") ? Sprites.Find(name) : null;
}
