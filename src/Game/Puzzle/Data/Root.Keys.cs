namespace Cellora.Data;

partial class Root
{
    /// <summary>The tools do this before they write the catalogue. Under another key a player's progress would be lost.</summary>
    public void SetKeys()
    {
        (options.key, tutorialdata.key, userdata.key) = (nameof(options), nameof(tutorialdata), nameof(userdata));
        SetKeys(nameof(packages), packages);
        SetKeys(nameof(multipackages), multipackages);
        foreach (var quest in quests)
            quest.key = $"{nameof(quests)}.{quest.num}";
    }

    static void SetKeys(string list, Package[] packages)
    {
        foreach (var package in packages)
        {
            package.key = $"{list}.{package.name}";
            for (var i = 0; i < package.levels.Length; i++)
                package.levels[i].key = $"{package.key}.levels.{i}";
        }
    }
}
