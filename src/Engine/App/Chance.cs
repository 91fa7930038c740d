namespace Cellora.Engine;

/// <summary>Where all luck comes from, so that a test can repeat it.</summary>
public static class Chance
{
    static Random? source;
    static Random? forLooks;

    /// <summary>Any thread may draw from it, unless one with a seed was set.</summary>
    public static Random Source
    {
#pragma warning disable RS0030 // the one place that may ask the system
        get => source ?? Random.Shared;
#pragma warning restore RS0030
        set => source = value;
    }

    /// <summary>
    /// For sparks, tumbles and the like. How often they draw depends on the frame rate, so whoever wants to repeat a game in
    /// real time gives them a source of their own.
    /// </summary>
    public static Random ForLooks
    {
        get => forLooks ?? Source;
        set => forLooks = value;
    }

    /// <summary>Any number from here to there, drawn from <see cref="ForLooks"/>.</summary>
    public static float Vary(float from, float to) => new Between(from, to).Pick(ForLooks);

    internal static void Reset() => source = forLooks = null;
}
