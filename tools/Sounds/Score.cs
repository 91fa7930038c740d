namespace Cellora.Synthesis;

/// <summary>
/// Music as text, one word for each step: "D4" a note, "D4+A4" several at once, "(D4)" a soft one,
/// "." lets the last one ring. "|" separates bars, which must all have the same number of steps.
/// </summary>
static class Score
{
    const double Soft = 0.55;
    const string Octave = "C D EF G A B"; // a letter's place is its distance from C in half tones

    /// <summary>Plays the text on the track, a step every <paramref name="step"/> seconds.</summary>
    public static Track Play(this Track track, Instrument instrument, double step, string notes, double level = 1)
    {
        var bars = notes.Split('|').Select(bar => bar.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)).ToArray();
        var odd = Array.FindIndex(bars, bar => bar.Length != bars[0].Length);
        if (odd >= 0)
            throw new FormatException($"Bar {odd + 1} has {bars[odd].Length} steps, the first one {bars[0].Length}: {notes}");

        var at = 0.0;
        foreach (var word in bars.SelectMany(bar => bar))
        {
            var soft = word.StartsWith('(');
            foreach (var note in word.Trim('(', ')', '.').Split('+', StringSplitOptions.RemoveEmptyEntries))
                instrument.Strike(track, at, Pitch(note), soft ? level * Soft : level);
            at += step;
        }
        if (track.Loops && Math.Abs(at - track.Seconds) > 0.001)
            throw new FormatException($"A voice of {at:F2} s in a loop of {track.Seconds:F2} s: {notes}");
        return track;
    }

    static double Pitch(string note)
    {
        var place = Octave.IndexOf(note[0], StringComparison.Ordinal);
        if (place < 0 || !char.IsAsciiDigit(note[^1]) || note.Length > 3 || (note.Length == 3 && note[1] != '#'))
            throw new FormatException($"'{note}' is no note: write it like D4 or F#4");
        var halfTones = place + (note.Length - 2) + (12 * (note[^1] - '4')) - 9; // from A4
        return 440 * Math.Pow(2, halfTones / 12.0);
    }
}
