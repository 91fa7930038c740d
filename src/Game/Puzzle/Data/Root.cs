namespace Cellora.Data;

/// <summary>
/// The level catalogue. It ships with the game and never changes while the game runs; what the player did stands in the
/// record beside each entry.
/// </summary>
sealed partial class Root
{
    public Options options = new();
    public TutorialData tutorialdata = new();
    public UserData userdata = new();
    public Package[] packages = [];
    public Quest[] quests = [];

    /// <summary>The packages of the time attack.</summary>
    public Package[] multipackages = [];

    /// <summary>What is being played. Only fields are stored, and these are none.</summary>
    public Package? currentPackage { get; set; }
    public Level? currentLevel { get; set; }

    public IEnumerable<ContextHolder> Entries =>
        [options, tutorialdata, userdata, .. packages.SelectMany(WithLevels), .. quests, .. multipackages.SelectMany(WithLevels)];

    /// <summary>One star for each cleared level; daily puzzles and the time attack give none.</summary>
    public int StarCount()
    {
        var stars = 0;
        foreach (var package in packages)
            if (!package.isDaily)
                stars += package.ClearCount(-1);
        return stars;
    }

    public int PackageClearCount() => packages.Count(package => package.record.isClear);

    public int QuestClearCount() => quests.Count(quest => quest.record.isClear);

    static IEnumerable<ContextHolder> WithLevels(Package package) => [package, .. package.levels];
}
