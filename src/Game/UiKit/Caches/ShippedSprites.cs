namespace Cellora;

/// <summary>The drawings in <c>resources/sprites</c>, or in a folder below it.</summary>
sealed class ShippedSprites(string folder = "") : SpriteAtlas
{
    public override SpriteImage? GetSprite(string name)
    {
        var path = folder.Length > 0 ? $"{folder}/{name}" : name;
        return Resources.Has($"sprites/{path}") ? Sprites.Find(path) : null;
    }
}
