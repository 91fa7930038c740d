namespace Cellora.Levels;

/// <summary>The same numbers from the same seed for ever, on every machine and with every runtime.</summary>
sealed class SeededRandom(ulong seed) : Random
{
    ulong state = seed;

    public override int Next(int maxValue) => (int)((ulong)Draw() * (uint)maxValue >> 32);

    public override int Next(int minValue, int maxValue) => minValue + Next(maxValue - minValue);

    public override int Next() => (int)(Draw() >> 1);

    protected override double Sample() => Draw() / 4294967296.0;

    // A weighted counter, well mixed: every seed starts a stream of its own.
    uint Draw()
    {
        var mixed = state += 0x9E3779B97F4A7C15;
        mixed = (mixed ^ mixed >> 30) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ mixed >> 27) * 0x94D049BB133111EB;
        return (uint)(mixed >> 32);
    }
}
