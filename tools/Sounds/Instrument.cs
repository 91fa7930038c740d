namespace Cellora.Synthesis;

/// <summary>
/// Something struck, plucked or gently blown: a few sines that die away, each at its own pace.
/// There is no noise in it, so quiet passages stay clean.
/// </summary>
sealed record Instrument(double Attack, params Partial[] Partials)
{
    /// <summary>A glazed tile: a short clear tick above a warm body.</summary>
    public static readonly Instrument Tile = new(0.0008,
        new(0.5, 0.7, 0.05), new(1, 1, 0.05), new(2.76, 0.4, 0.025), new(5.4, 0.16, 0.012), new(8.9, 0.05, 0.006));

    /// <summary>A knuckle on the table: low and dull.</summary>
    public static readonly Instrument Table = new(0.003, new(1, 1, 0.04), new(2.2, 0.5, 0.022), new(3.6, 0.12, 0.01));

    /// <summary>Wooden bars under soft mallets.</summary>
    public static readonly Instrument Mallet = new(0.003, new(1, 1, 0.42), new(4, 0.14, 0.1), new(9.8, 0.03, 0.025));

    /// <summary>Metal tongues plucked with the thumb.</summary>
    public static readonly Instrument Pluck = new(0.002,
        new(1, 1, 0.42), new(2, 0.22, 0.22), new(3, 0.07, 0.15), new(5.4, 0.05, 0.03));

    /// <summary>A glass rim: long, with a slow shimmer from two nearly equal sines.</summary>
    public static readonly Instrument Glass = new(0.004,
        new(1, 0.8, 0.9), new(1.003, 0.35, 0.9), new(2, 0.12, 0.5), new(4, 0.1, 0.2));

    /// <summary>A small bell for coins and winter.</summary>
    public static readonly Instrument Bell = new(0.001, new(1, 1, 0.3), new(2.4, 0.22, 0.14), new(4.1, 0.08, 0.06));

    /// <summary>A quiet bass that small speakers still carry, thanks to its octave.</summary>
    public static readonly Instrument Bass = new(0.012, new(1, 1, 0.45), new(2, 0.45, 0.32), new(3, 0.12, 0.16));

    /// <summary>The air of the room: swells in and out under the others.</summary>
    public static readonly Instrument Air = new(0.7,
        new(0.998, 0.6, 1.1), new(1.002, 0.6, 1.1), new(2.001, 0.25, 0.9), new(3, 0.06, 0.7));

    const double Lifetimes = 8; // by then a sine has fallen by 70 dB

    /// <summary>Adds one note to the track. As on real bars and strings, low notes ring longer.</summary>
    public void Strike(Track track, double at, double pitch, double level)
    {
        foreach (var (ratio, height, decay) in Partials)
            if (pitch * ratio < track.Rate * 0.45)
                Ring(track, at, pitch * ratio, level * height, decay * Math.Sqrt(440 / pitch));
    }

    void Ring(Track track, double at, double pitch, double level, double decay)
    {
        var length = Attack + (decay * Lifetimes);
        var count = (int)(length * track.Rate);
        var first = (int)Math.Round(at * track.Rate);
        for (var i = 0; i < count; i++)
        {
            var time = (double)i / track.Rate;
            var swell = time < Attack ? 0.5 - (0.5 * Math.Cos(Math.PI * time / Attack)) : 1;
            var fade = Math.Exp(-time / decay) * (1 - (time / length));
            track.Add(first + i, level * swell * fade * Math.Sin(2 * Math.PI * pitch * time));
        }
    }
}
