namespace Cellora.Synthesis;

/// <summary>The tape that instruments play on. A loop's tape is a ring: what rings past its end sounds on at its start.</summary>
sealed class Track(int rate, double seconds, bool loops)
{
    const double Silence = 0.01; // share of the peak
    const double FadeOut = 0.4; // share of the length

    public int Rate => rate;

    public double Seconds => seconds;

    public bool Loops => loops;

    public double[] Samples { get; private set; } = new double[(int)Math.Round(seconds * rate)];

    public void Add(int index, double value)
    {
        if (loops)
            Samples[index % Samples.Length] += value;
        else if (index < Samples.Length)
            Samples[index] += value;
    }

    /// <summary>Puts the players into a room that adds a share of <paramref name="wet"/> as echo.</summary>
    public Track In(double wet, double echoSeconds)
    {
        var echo = new Room(rate, echoSeconds);
        if (loops)
            echo.Fill(Samples); // the first round leaves its echo behind for the start of the loop
        Samples = [.. Samples.Select(dry => dry + (wet * echo.Next(dry)))];
        return this;
    }

    /// <summary>Cuts off what nobody hears any more, and damps the end as a hand on the bars would.</summary>
    public Track Trim()
    {
        var limit = Samples.Max(Math.Abs) * Silence;
        Samples = Samples[..(Array.FindLastIndex(Samples, value => Math.Abs(value) > limit) + 1)];
        var fade = (int)(FadeOut * Samples.Length);
        for (var i = 0; i < fade; i++)
            Samples[^(i + 1)] *= 0.5 - (0.5 * Math.Cos(Math.PI * i / fade));
        return this;
    }
}
