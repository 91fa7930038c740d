namespace Cellora.Flow;

// Marks for what the player has reached. None of them is ever taken back.
partial class Director
{
    static readonly (string Package, int Level, string Marker)[] milestones =
    [
        ("ColorA", 24, "pkg_003_lvl_025"),
        ("Basic7", 24, "pkg_007_lvl_025"),
        ("ExpertB", 79, "pkg_023_lvl_080"),
    ];

    /// <summary>Ads between levels wait for it. All packages count: no single one is as long as that wait.</summary>
    public static int GetClearLevelCount => DataContainer.Data.StarCount();

    public static string GetTodayStr => DailyGate.Today;

    public static bool IsPlayerOver16
    {
        get => IsMarked(nameof(IsPlayerOver16));
        set => Mark(nameof(IsPlayerOver16), value);
    }

    public static bool IsPlayerOver36
    {
        get => IsMarked(nameof(IsPlayerOver36));
        set => Mark(nameof(IsPlayerOver36), value);
    }

    public static bool IsPlayerOver59
    {
        get => IsMarked(nameof(IsPlayerOver59));
        set => Mark(nameof(IsPlayerOver59), value);
    }

    /// <summary>True for the first one to ask after the installation, and never again.</summary>
    public static bool IsFirstSession()
    {
        const string key = "isfirstsync";
        var isFirst = !IsMarked(key);
        Mark(key, isFirst);
        return isFirst;
    }

    public static string GetPreferenceThatMin(int min) => FormattableString.Invariant($"{GetTodayStr}/{min}");

    public static void SetPlayerOverMin(int min) => Mark(GetPreferenceThatMin(min));

    /// <summary>Whether the player has played for so many minutes today.</summary>
    public static bool IsPlayOverMin(int min) => IsMarked(GetPreferenceThatMin(min));

    /// <summary>Catches up on milestones that were cleared elsewhere, and came with a cloud save.</summary>
    public static void CheckIsClearBefore()
    {
        foreach (var (package, level, _) in milestones)
            if (GetOfferedPack(package)?.levels.ElementAtOrDefault(level) is { record.isClear: true })
                CheckSendLog(package, level);
    }

    /// <summary>Marks a cleared level if it is a milestone.</summary>
    public static void CheckSendLog(string packName, int levelNum)
    {
        foreach (var (package, level, marker) in milestones)
            if (package == packName && level == levelNum && !Preferences.Has($"{marker}_check"))
                Mark($"{marker}_check");
    }

    public static void SetLevelNumber()
    {
        foreach (var package in DataContainer.Data.packages)
            foreach (var (index, level) in package.levels.Index())
                level.num = index;
    }

    static bool IsMarked(string key) => Preferences.GetInt(key) == 1;

    static void Mark(string key, bool isReached = true)
    {
        if (isReached)
            Saved.Set(key, 1);
    }
}
