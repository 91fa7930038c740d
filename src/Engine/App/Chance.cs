namespace Cellora.Engine;

/// <summary>Where all luck comes from, so that a test can repeat it.</summary>
public static class Chance
{
    static Random? source;

    /// <summary>Any thread may draw from it, unless one with a seed was set.</summary>
    public static Random Source
    {
#pragma warning disable RS0030 // the one place that may ask the system
        get => source ?? Random.Shared;
#pragma warning restore RS0030
        set => source = value;
    }

    internal static void Reset() => source = null;
}
