namespace Cellora.Synthesis;

/// <summary>Tells what a player would hear going wrong in the stored sounds.</summary>
static class Check
{
    const double HighestPeak = -3; // leaves room for effects that coincide
    const double SmallestDifference = 0.5; // decibels; nobody hears less
    const double LargestLoss = 4; // decibels on small speakers; beyond it a touch seems to go unanswered
    const double LoudestStep = 0.02; // a jump of the curve that is heard as a click
    const double SharpestSeam = 4; // smooth music stays below 3, a single lost sample can reach 13

    /// <summary>One line for each fault; none when all is well.</summary>
    public static IEnumerable<string> Faults(string folder) =>
        Clips.All.AsParallel().AsOrdered().SelectMany(clip =>
            Faults(clip, Path.Combine(folder, clip.FileName)).Select(fault => $"{clip.FileName}: {fault}"));

    static IEnumerable<string> Faults(Clip clip, string path)
    {
        if (!File.Exists(path))
            return ["is missing"];
        try
        {
            return Faults(clip.Kind, Wave.FromBytes(File.ReadAllBytes(path)));
        }
        catch (InvalidDataException error)
        {
            return [error.Message];
        }
    }

    static IEnumerable<string> Faults(Kind kind, Wave wave)
    {
        if (wave.Peak() > HighestPeak)
            yield return $"peak {wave.Peak():F1} dB, at most {HighestPeak}";
        if (Math.Abs(wave.Loudness(kind) - kind.Loudness) > SmallestDifference)
            yield return $"loudness {wave.Loudness(kind):F1} dB in place of {kind.Loudness}";
        if (kind == Kind.Touch && wave.SmallSpeakerLoss(kind) > LargestLoss)
            yield return $"{wave.SmallSpeakerLoss(kind):F1} dB quieter on small speakers, at most {LargestLoss}";
        if (wave.Seconds() > kind.Longest)
            yield return $"{wave.Seconds():F2} s long, at most {kind.Longest}";
        if (wave.Brightness() > kind.Brightest)
            yield return $"{wave.Brightness():P1} of it above 4 kHz, at most {kind.Brightest:P0}";
        if (kind == Kind.Music && wave.Click() > SharpestSeam)
            yield return $"clicks where the loop closes ({wave.Click():F1}, at most {SharpestSeam})";
        if (kind != Kind.Music && Math.Max(Math.Abs(wave.Samples[0]), Math.Abs(wave.Samples[^1])) > LoudestStep)
            yield return "clicks at its start or end";
    }
}
