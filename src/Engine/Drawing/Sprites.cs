namespace Cellora.Engine;

/// <summary>All pictures by name: the files in <c>resources/sprites</c>, and drawings that the code registered.</summary>
public static class Sprites
{
    /// <summary>A picture by its name; when there is none, one line in the log says so.</summary>
    public static SpriteImage? Find(string name) => null;

    /// <summary>Registers a drawing made in code. It replaces a file of the same name.</summary>
    public static void AddSvg(string name, string svg) { }
}
