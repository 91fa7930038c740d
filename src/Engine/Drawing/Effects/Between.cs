namespace Cellora.Engine;

/// <summary>From here to there; one number alone is both.</summary>
public readonly record struct Between(float From, float To)
{
    public static implicit operator Between(float value) => new(value, value);

    public static implicit operator Between((float From, float To) ends) => new(ends.From, ends.To);

    internal float Pick(Random random) => float.Lerp(From, To, random.NextSingle());
}
