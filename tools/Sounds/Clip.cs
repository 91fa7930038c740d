namespace Cellora.Synthesis;

/// <summary>A sound of the game under the name that the screens play it by.</summary>
sealed record Clip(string Name, Kind Kind, Func<Track> Perform)
{
    public string FileName => Name + ".wav";

    public Wave Make()
    {
        var track = Perform();
        var wave = new Wave(track.Rate, track.Samples);
        return wave.Amplify(Kind.Loudness - wave.Loudness(Kind));
    }
}
