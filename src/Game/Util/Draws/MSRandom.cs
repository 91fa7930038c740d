namespace Cellora;

/// <summary>Random numbers that follow from their seed alone: the same on every device and for ever.</summary>
[Guarded(GuardFamily.Utility)]
sealed class MSRandom
{
    int seed;

    /// <summary>Another sequence in each second.</summary>
    public MSRandom() : this((long)(Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds) { }

    public MSRandom(long seed) => this.seed = unchecked((int)seed); // the upper half never reaches a result

    /// <summary>The next number of the sequence, from 0 to 32767.</summary>
    public int RandomTable() => JxTool.MS_Rand(ref seed);

    public int Next() => RandomTable();

    public int Next(int max) => RandomTable() % max;

    public int Next(int min, int max)
    {
        Debugger.Assert(max >= min, "Corvane.MSRandom - Min can not be larget than the Max.");
        return min + RandomTable() % (max - min);
    }
}
