namespace Cellora.Synthesis;

/// <summary>The echo of a small furnished room: eight delays that feed each other, duller with every round.</summary>
sealed class Room
{
    const double Damping = 0.45; // share of the treble that cushions and curtains keep

    // Lengths without a common measure, so that no tone of the room stands out.
    static readonly double[] Walls = [0.0291, 0.0337, 0.0379, 0.0419, 0.0467, 0.0521, 0.0587, 0.0653];
    static readonly double[] Furniture = [0.0047, 0.0083, 0.0127];

    readonly double[][] walls;
    readonly double[][] furniture;
    readonly double[] keep;
    readonly double[] dull = new double[Walls.Length];
    int time;

    /// <summary>After <paramref name="seconds"/> the echo is gone: it has fallen by at least 60 dB.</summary>
    public Room(int rate, double seconds)
    {
        walls = [.. Walls.Select(length => new double[(int)(length * rate)])];
        furniture = [.. Furniture.Select(length => new double[(int)(length * rate)])];
        keep = [.. Walls.Select(length => Math.Pow(10, -3 * length / seconds))];
    }

    public void Fill(double[] samples)
    {
        foreach (var sample in samples)
            Next(sample);
    }

    public double Next(double dry)
    {
        var scattered = Scatter(dry);
        var sum = 0.0;
        for (var i = 0; i < walls.Length; i++)
        {
            var arriving = walls[i][time % walls[i].Length];
            dull[i] += (1 - Damping) * (arriving - dull[i]);
            sum += dull[i];
        }
        for (var i = 0; i < walls.Length; i++)
            walls[i][time % walls[i].Length] = scattered + (keep[i] * (dull[i] - (sum * 2 / Walls.Length)));
        time++;
        return sum / Math.Sqrt(Walls.Length);
    }

    // Blurs a single knock into many, without colouring it.
    double Scatter(double value)
    {
        foreach (var delay in furniture)
        {
            ref var slot = ref delay[time % delay.Length];
            var late = slot;
            slot = value + (0.6 * late);
            value = late - (0.6 * slot);
        }
        return value;
    }
}
