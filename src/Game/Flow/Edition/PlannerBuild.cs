namespace Cellora.Flow;

/// <summary>The content update that this build is. Packages and quests of later ones ship already, and stay hidden.</summary>
sealed class PlannerBuild : Singleton<PlannerBuild>
{
    /// <summary>By default that of all packages and quests.</summary>
    public int UpdateNumber { get; set; } = Configuration.Get("UpdateNumber", -1);

    /// <summary>Whether a package or quest with that update number is listed.</summary>
    public static bool Includes(int updateNumber) => updateNumber <= Instance.UpdateNumber;

    /// <summary>Whether it came with this very update, and so may be marked as new. For a new player nothing did.</summary>
    public static bool Brings(int updateNumber) =>
        updateNumber == Instance.UpdateNumber && !DataContainer.Data.userdata.record.isFirstVersion;
}
