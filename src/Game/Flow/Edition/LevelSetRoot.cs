namespace Cellora.Flow;

/// <summary>Chooses which variant of the level catalogue a player gets: always the same one, by his visitor id.</summary>
[Guarded]
sealed class LevelSetRoot : SingletonScriptableBase<LevelSetRoot>
{
    public const string Master = "MASTER";

    /// <summary>Without it everybody plays the master set.</summary>
    public bool IsABTesting { get; set; }

    public List<LevelSetInfo> LevelSets { get; init; } = [];

    public int DataSetTotal => LevelSets.Sum(static set => set.portion);

    public override string GetPathUnderResourcesFolder() => "LevelSetRoot";

    public void SetDataset()
    {
        var name = IsABTesting ? SetAt(JxTool.GetUniqueIndex(DataSetTotal))?.name : Master;
        if (name is not null && name != DataContainer.GetPostfix())
            Use(name);
    }

    /// <summary>Lets a developer step through the sets, also through those that no player gets.</summary>
    public void Toggle(Action? onComplete = null)
    {
        var present = LevelSets.FindIndex(static set => set.name == DataContainer.GetPostfix());
        if (present >= 0)
            Use(LevelSets[(present + 1) % LevelSets.Count].name);
        onComplete?.Invoke();
    }

    /// <summary>The portions lie one behind the other, from 0 up to their total.</summary>
    public LevelSetInfo? SetAt(int index)
    {
        var end = 0;
        return LevelSets.Find(set => index < (end += set.portion));
    }

    /// <summary>The login may have looked into the catalogue already.</summary>
    static void Use(string name)
    {
        DataContainer.SetPostfix(name);
        DataContainer.Reload();
    }
}
