/*
 * Measures three steps of a cold start: loading a catalogue file, reading the records and counting
 * the stars. Run writes a made-up catalogue to a temporary file and starts a new process for each
 * round, which enters at Start and prints three figures on one line. Run takes the best value of
 * each figure on its own, so the three may come from different rounds.
 */
using System.Globalization;

namespace Cellora.Bench;

/// <summary>
/// What each start of the game spends on its levels: the catalogue, the records of a player who has cleared them all, and
/// the stars. A start is cold, so every round is a process of its own.
/// </summary>
static class Catalogue
{
    const int Rounds = 8;
    const int Packages = 60;
    const int LevelsOfPackage = 80;
    const int DaysOfYear = 366;
    const string ClearedPackage = """{"isClear":true,"page":3,"isLocked":false,"isAchieveRegist":false,"isNewUnlock":false,"isClearAnimation":true,"isUnlockAnimation":true,"isNew":false}""";
    const string ClearedLevel = """{"locked":false,"isClear":true,"isReplaying":false,"playTime":23.4567,"moveCount":17}""";

    public static void Run()
    {
        var file = Path.GetTempFileName();
        File.WriteAllBytes(file, DataBuilder.Serialize(Sample()));
        // ToArray runs all the processes here, before the file is deleted, and only once although
        // the rounds are gone through three times below.
        var rounds = Enumerable.Range(0, Rounds).Select(_ => Anew.Run(nameof(Catalogue), nameof(Start), file)).ToArray();
        File.Delete(file);

        Measure.AtMost(30, "load the catalogue", rounds.Min(round => round[0]), "ms");
        Measure.AtMost(50, "read all records", rounds.Min(round => round[1]), "ms");
        Measure.AtMost(1, "count the stars", rounds.Min(round => round[2]), "ms");
    }

    /// <summary>One start of the game, in a process that has done nothing else.</summary>
    public static void Start(string file)
    {
        Log.ToConsole = false;
        R7NLogger.OnRuntimeMethodLoad();
        Preferences.UseMemory();
        DataContainer.SetPostfix("MASTER");
        var load = Milliseconds(() => DataContainer.LoadBinaryFromFile(file));
        // The records can be written only after the catalogue is loaded, as their keys come from
        // its entries. This stands between the measured steps and counts for none of them.
        foreach (var entry in DataContainer.Data.Entries)
            Preferences.Set(entry.key!, entry is Data.Level ? ClearedLevel : ClearedPackage);
        var read = Milliseconds(ContextPool.LoadAllContext);
        var count = Milliseconds(() => DataContainer.Data.StarCount());
        // The order is a contract with Run, which picks the figures by position.
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{load} {read} {count}"));
    }

    static double Milliseconds(Action action)
    {
        var start = ThreadTime.Milliseconds;
        action();
        return ThreadTime.Milliseconds - start;
    }

    static Data.Root Sample()
    {
        // 60 * 80 levels in ordinary packages and 4 * 366 in daily ones make 6,264 in all.
        var root = new Data.Root
        {
            packages = [
                .. Enumerable.Range(0, Packages).Select(i => Package($"Package{i}", LevelsOfPackage, isDaily: false)),
                .. Enumerable.Range(0, 4).Select(i => Package($"Daily{i}", DaysOfYear, isDaily: true))],
        };
        root.SetKeys();
        return root;
    }

    static Data.Package Package(string name, int levels, bool isDaily) => new()
    {
        name = name,
        display = name,
        isDaily = isDaily,
        levels = [.. Enumerable.Range(0, levels).Select(Level)],
    };

    /// <summary>
    /// The numbers 0 to 39 are cut into eight blocks of five, as blockcount says; with 40 and 41 in
    /// hinder they come to the 42 cells of a 7 x 6 board. The levels differ in nothing but num.
    /// </summary>
    static Data.Level Level(int num) => new()
    {
        num = num,
        width = 7,
        height = 6,
        blockcount = 8,
        level = [.. Enumerable.Range(0, 40).Select(cell => (byte)cell).Chunk(5)],
        index = [7, 6, 5, 4, 3, 2, 1, 0],
        hinder = [40, 41],
    };
}
