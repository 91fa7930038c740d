namespace Cellora.Synthesis;

/// <summary>Listening by numbers.</summary>
static class Measures
{
    const double EarMemory = 0.2; // seconds over which the ear adds up a short sound
    const double SeamRange = 0.02;

    /// <summary>
    /// Level in decibels against full scale, weighted like the ear (close to ITU-R BS.1770):
    /// of an effect its loudest fifth of a second, of music the whole.
    /// </summary>
    public static double Loudness(this Wave wave, Kind kind)
    {
        var heard = Filter.Above(38, wave.Rate, 0.5).Apply(Filter.Lift(1500, wave.Rate, 4).Apply(wave.Samples));
        var window = kind == Kind.Music ? heard.Length : (int)(EarMemory * wave.Rate);
        double sum = 0, loudest = 0;
        for (var i = 0; i < heard.Length; i++)
        {
            sum += heard[i] * heard[i];
            if (i >= window)
                sum -= heard[i - window] * heard[i - window];
            loudest = Math.Max(loudest, sum);
        }
        return (10 * Math.Log10(loudest / window)) - 0.7;
    }

    /// <summary>Decibels that are lost on the speakers of a laptop, which give nothing below some 300 Hz.</summary>
    public static double SmallSpeakerLoss(this Wave wave, Kind kind)
    {
        var speaker = Filter.Above(300, wave.Rate);
        return wave.Loudness(kind) - new Wave(wave.Rate, speaker.Apply(speaker.Apply(wave.Samples))).Loudness(kind);
    }

    public static double Peak(this Wave wave) => 20 * Math.Log10(wave.Samples.Max(Math.Abs));

    public static double Seconds(this Wave wave) => (double)wave.Samples.Length / wave.Rate;

    /// <summary>Share of the energy above 4 kHz.</summary>
    public static double Brightness(this Wave wave) =>
        Filter.Above(4000, wave.Rate).Apply(wave.Samples).Sum(value => value * value) / wave.Samples.Sum(value => value * value);

    /// <summary>
    /// How far the bend of the curve where the loop closes stands out from the bends around it:
    /// about 1 in smooth music, far more with a click.
    /// </summary>
    public static double Click(this Wave wave)
    {
        var range = (int)(SeamRange * wave.Rate);
        double Bend(int i) => Math.Abs(At(i - 1) - (2 * At(i)) + At(i + 1));
        double At(int i) => wave.Samples[(i + wave.Samples.Length) % wave.Samples.Length];
        var around = Enumerable.Range(-range, 2 * range).Where(i => i is < -1 or > 0).Average(Bend);
        return Math.Max(Bend(-1), Bend(0)) / around;
    }
}
