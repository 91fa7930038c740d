namespace Cellora;

/// <summary>Many pictures that are searched by name.</summary>
public abstract class SpriteAtlas
{
    /// <summary>Nothing, and no complaint, when the picture isn't one of these.</summary>
    public SpriteImage? GetSprite(string name)
    {
        if (Draw(name) is not { } svg)
            return null;
        Sprites.AddSvg(name, svg);
        return Sprites.Find(name);
    }

    /// <summary>The drawing of that name, if there is one.</summary>
    protected abstract string? Draw(string name);
}
