namespace Cellora;

[Guarded(GuardFamily.Utility)]
static class GaussianRandom
{
    const int RandomTryCount = 500;

    /// <summary>Around 0 with a deviation of 1, after Box and Muller.</summary>
    public static double NextNormal() =>
        Math.Sqrt(-2 * Math.Log(1 - Chance.Source.NextDouble())) * Math.Sin(Math.Tau * (1 - Chance.Source.NextDouble()));

    public static double Next(double mean, double stdDeviation) => mean + NextNormal() * stdDeviation;

    /// <summary>Strictly between the limits; the mean itself when no draw gets there.</summary>
    public static double NextClamped(double mean, double stdDeviation, double min, double max) =>
        Enumerable.Range(0, RandomTryCount).Select(_ => Next(mean, stdDeviation)).FirstOrDefault(v => min < v && v < max, mean);
}
