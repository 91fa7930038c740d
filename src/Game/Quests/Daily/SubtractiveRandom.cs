namespace Cellora.Quests;

/// <summary>
/// Knuth's subtractive generator. It is written out because every device must draw the same numbers, whatever its runtime.
/// </summary>
sealed class SubtractiveRandom
{
    const int MBIG = int.MaxValue;
    const int MSEED = 161803398;
    const int Lag = 55;

    /// <summary>Counted from 1.</summary>
    readonly int[] table = new int[Lag + 1];

    int inext;
    int inextp = 21;

    public SubtractiveRandom(int seed)
    {
        var (last, next) = (MSEED - (seed == int.MinValue ? MBIG : Math.Abs(seed)), 1);
        table[Lag] = last;
        for (var i = 1; i < Lag; i++)
        {
            table[21 * i % Lag] = next;
            (last, next) = (next, Subtract(last, next));
        }
        for (var pass = 0; pass < 4; pass++)
            for (var i = 1; i <= Lag; i++)
                table[i] = Subtract(table[i], table[1 + (i + 30) % Lag]);
    }

    /// <summary>From 0 to one below the largest integer.</summary>
    public int Next()
    {
        (inext, inextp) = (inext % Lag + 1, inextp % Lag + 1);
        return table[inext] = Math.Min(Subtract(table[inext], table[inextp]), MBIG - 1);
    }

    /// <summary>Below <paramref name="max"/>, unless both are equal.</summary>
    public int NextInRange(int min, int max) => min + (int)(Next() * (1.0 / MBIG) * ((long)max - min));

    static int Subtract(int a, int b) => a - b < 0 ? a - b + MBIG : a - b;
}
