/*
 * Builds the filters with which Measures weighs loudness, small speakers and treble: Above and
 * Lift turn a frequency into coefficients, and Apply runs samples through them.
 */
namespace Cellora.Synthesis;

/// <summary>A second-order filter for the measures.</summary>
sealed class Filter
{
    readonly double b0, b1, b2, a1, a2;

    /// <summary>
    /// Dividing by a0 makes the factor of the newest output 1, so Apply need not divide for each
    /// sample.
    /// </summary>
    Filter(double b0, double b1, double b2, double a0, double a1, double a2) =>
        (this.b0, this.b1, this.b2, this.a1, this.a2) = (b0 / a0, b1 / a0, b2 / a0, a1 / a0, a2 / a0);

    /// <summary>Keeps what lies above the frequency.</summary>
    public static Filter Above(double frequency, int rate, double quality = 0.707)
    {
        var (cos, alpha) = Angle(frequency, rate, quality);
        // The first three sum to zero, so a constant input dies away, while the highest
        // frequencies pass unchanged.
        return new((1 + cos) / 2, -1 - cos, (1 + cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    /// <summary>Lifts what lies above the frequency by some decibels.</summary>
    public static Filter Lift(double frequency, int rate, double decibels)
    {
        var (cos, alpha) = Angle(frequency, rate, 0.707);
        // Half the lift, as it counts twice at the top: 4 dB gives 1.259, whose square is 1.585.
        var gain = Math.Pow(10, decibels / 40);
        var slope = 2 * Math.Sqrt(gain) * alpha;
        return new(
            gain * (gain + 1 + ((gain - 1) * cos) + slope),
            -2 * gain * (gain - 1 + ((gain + 1) * cos)),
            gain * (gain + 1 + ((gain - 1) * cos) - slope),
            gain + 1 - ((gain - 1) * cos) + slope,
            2 * (gain - 1 - ((gain + 1) * cos)),
            gain + 1 - ((gain - 1) * cos) - slope);
    }

    /// <summary>
    /// The memory starts at zero on every call, so one filter can run twice, as in
    /// SmallSpeakerLoss.
    /// </summary>
    public double[] Apply(double[] samples)
    {
        var result = new double[samples.Length];
        double x1 = 0, x2 = 0, y1 = 0, y2 = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            var y = (b0 * samples[i]) + (b1 * x1) + (b2 * x2) - (a1 * y1) - (a2 * y2);
            (x2, x1, y2, y1) = (x1, samples[i], y1, y);
            result[i] = y;
        }
        return result;
    }

    static (double Cos, double Alpha) Angle(double frequency, int rate, double quality)
    {
        var angle = 2 * Math.PI * frequency / rate;
        return (Math.Cos(angle), Math.Sin(angle) / (2 * quality));
    }
}
