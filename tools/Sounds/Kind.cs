namespace Cellora.Synthesis;

/// <summary>What a sound is to the player decides how loud, how long and how bright it may be.</summary>
/// <param name="Rate">Samples a second. Soft music needs only half the usual number, which halves the download.</param>
/// <param name="Loudness">Level as <see cref="Measures.Loudness"/> tells it; every sound of a kind gets the same.</param>
/// <param name="Longest">Seconds.</param>
/// <param name="Brightest">Largest share of the energy above 4 kHz, where sounds begin to sting.</param>
sealed record Kind(int Rate, double Loudness, double Longest, double Brightest)
{
    /// <summary>Follows the finger, hundreds of times an evening.</summary>
    public static readonly Kind Touch = new(44100, -24, 0.6, 0.05);

    /// <summary>Tells that something was won, found or opened.</summary>
    public static readonly Kind Reward = new(44100, -21, 2.2, 0.05);

    /// <summary>Goes round under everything else.</summary>
    public static readonly Kind Music = new(22050, -27, 60, 0.01);
}
