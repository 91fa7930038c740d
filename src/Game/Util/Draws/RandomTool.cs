using System.Text;

namespace Cellora;

/// <summary>
/// Draws for everybody, at random until a seed is set and repeatable from then on. <typeparamref name="TTool"/> is the tool that
/// derives from this: each has a seed of its own.
/// </summary>
[Guarded]
abstract class RandomTool<TTool> where TTool : RandomTool<TTool>
{
    static int seed;

    static RandomTool() => App.Resetting += () => (seed, UseSeed) = (0, false);

    public static bool UseSeed { get; set; }

    public static int Seed
    {
        get => seed;
        set => (seed, UseSeed) = (value, true);
    }

    /// <summary>From the minimum up to, but not including, the maximum.</summary>
    public static int Rand(int min, int max)
    {
        if (!UseSeed)
            return Chance.Source.Next(min, max);
        Debugger.Assert(max >= min, "JxTool.Rand - Min can not be larger than the Max.");
        return min == max ? min : min + MS_Rand(ref seed) % (max - min);
    }

    /// <summary>Moves the seed on and gives a number from 0 to 32767.</summary>
    public static int MS_Rand(ref int seed)
    {
        seed = unchecked(seed * 214013 + 2531011);
        return seed >> 16 & 0x7FFF;
    }

    /// <summary>Calls the action with each index, both ends included, in random order until it answers false.</summary>
    public static void ExecuteForEachRandomIndex(int beginIndex, int endIndex, Func<int, bool> action)
    {
        var isRange = beginIndex >= 0 && endIndex >= beginIndex;
        Debugger.Assert(isRange, "ExecuteOfEachRandomIndex - Index bigger than zero. Begin index bigger than end index.");
        var count = Math.Max(endIndex - beginIndex + 1, 0);
        foreach (var index in Enumerable.Range(beginIndex, count).Shuffle(Chance.Source))
            if (!action(index))
                break;
    }

    /// <summary>Below the maximum, and the same for this player in every run.</summary>
    public static int GetUniqueIndex(int max) =>
        Encoding.ASCII.GetBytes(IDeviceFacts.Link.Other?.VID ?? "").Sum(letter => letter) % max;
}
