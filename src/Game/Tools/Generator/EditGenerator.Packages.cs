using System.Globalization;

namespace Cellora.Tools;

/// <summary>The level files of packages. A change replaces the whole file; after a failure the old one stands.</summary>
sealed partial class EditGenerator
{
    /// <summary>The levels of the package; none when it is new, nothing when its file is broken.</summary>
    [Guarded]
    public List<Data.Level>? GetLevels() => PackageFiles.Read(packageName!);

    [Guarded]
    public List<Data.Level>? GetLevelsExternal(string _packageName)
    {
        packageName = _packageName;
        return GetLevels();
    }

    /// <summary>Adds the levels of the last run, at the end for -1. Elsewhere each goes in front of the one before.</summary>
    /// <param name="replaces">The level at the position goes, in the same write.</param>
    [Guarded]
    public bool Save(int index, bool replaces = false)
    {
        if (GetLevels() is not { } levels)
            return false;
        if (replaces && index < levels.Count)
            levels.RemoveAt(index);
        foreach (var level in generatorLevels)
            levels.Insert(index == -1 ? levels.Count : index, level);
        Write(levels);
        return true;
    }

    /// <summary>Puts a drawn level in place of another one or in front of it. Past the end it is always added.</summary>
    [Guarded]
    public bool SaveExternal(int idx, Data.Level level, string _packageName, bool isAdd)
    {
        if (GetLevelsExternal(_packageName) is not { } levels)
        {
            Log.Error("save levels null");
            return false;
        }
        if (!isAdd && idx < levels.Count)
            levels.RemoveAt(idx);
        levels.Insert(Math.Min(idx, levels.Count), level);
        PackageFiles.Write(_packageName, levels);
        return true;
    }

    [Guarded]
    public bool ChangeLevel(string _packageName, int index1, int index2) =>
        Change(_packageName, levels => (levels[index1], levels[index2]) = (levels[index2], levels[index1]));

    [Guarded]
    public bool Delete(string _packageName, int index) => Change(_packageName, levels => levels.RemoveAt(index));

    /// <summary>A new order in the tray, and new turns for a rotate level.</summary>
    [Guarded]
    public bool ShuffleIndex(string _packageName, int index) =>
        Change(_packageName, levels => DealAnew(random, levels[index]));

    /// <summary>Logs the positions of levels with the same blocks at the same places, each pair in both orders.</summary>
    [Guarded]
    public List<(int First, int Second)>? Overlap(string _packageName)
    {
        if (GetLevelsExternal(_packageName) is not { } levels)
            return null;
        var (boards, pairs) = (levels.ConvertAll(static level => InOrder(level.level)), new List<(int First, int Second)>());
        for (var first = 0; first < levels.Count; first++)
            for (var second = 0; second < levels.Count; second++)
                if (first != second && isSame(boards[first], boards[second]))
                    pairs.Add((first, second));
        pairs.ForEach(static pair => Log.Info($"{pair.First} : {pair.Second}"));
        return pairs;

        // The same blocks may have been painted, or grown, one before the other or the other way round.
        static byte[][] InOrder(byte[][] pieces) =>
            [.. pieces.Select(static cells => cells.Order().ToArray()).OrderBy(Convert.ToHexString, StringComparer.Ordinal)];
    }

    public static bool isSame(byte[][] level1, byte[][] level2) =>
        level1.Length == level2.Length && level1.Zip(level2).All(pair => pair.First.AsSpan().SequenceEqual(pair.Second));

    /// <summary>Logs the numbers of the levels that have too many equal blocks.</summary>
    [Guarded]
    public int[]? PackageOverlapBlock(string _packageName, int _overlapBlockCount)
    {
        overlapBlockCount = _overlapBlockCount;
        if (GetLevelsExternal(_packageName) is not { } levels)
            return null;
        int[] numbers =
            [.. Enumerable.Range(1, levels.Count).Where(n => IsTwoEqualsBlock(levels[n - 1].level, levels[n - 1].width))];
        Log.Info(string.Concat(numbers.Select(static number => $"{number}, ")));
        return numbers;
    }

    /// <summary>Makes a package of levels from others, such as "Basic5_3,ColorA_0". Unknown ones are left out.</summary>
    [Guarded]
    public void Porting(string _packageName, string _porting)
    {
        var ported = new List<Data.Level>();
        foreach (var piece in _porting.Split(','))
        {
            var name = piece[..piece.LastIndexOf('_')];
            if (PackageFiles.Read(name) is { Count: > 0 } levels)
                ported.Add(levels[int.Parse(piece[(name.Length + 1)..], CultureInfo.InvariantCulture)]);
            else
                Log.Error($"There is no package {name}.");
        }
        packageName = _packageName;
        Write(ported);
    }

    bool Change(string package, Action<List<Data.Level>> change)
    {
        if (GetLevelsExternal(package) is not { } levels)
            return false;
        change(levels);
        Write(levels);
        return true;
    }

    void Write(List<Data.Level> levels)
    {
        for (var i = 0; i < levels.Count; i++)
            levels[i].num = i;
        PackageFiles.Write(packageName!, levels);
    }
}
