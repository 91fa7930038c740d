using System.Globalization;

namespace Cellora.Quests;

/// <summary>The fields of a quest's target. Which of them it has depends on its <see cref="QuestMethod"/>.</summary>
readonly struct QuestTarget(Data.Quest quest)
{
    readonly string[] fields = quest.cleartarget.Split(',');

    public int Count => Number(0);

    public string PackageName => fields[0];

    public Data.Package Package => FindPackage(PackageName) ?? throw Invalid("names no package");

    /// <summary>The level's place in its package, from 0. Targets count from 1.</summary>
    public int LevelIndex => Number(1) - 1;

    public int LevelCount => Number(1);

    public int Moves => Number(2);

    public float Seconds => float.Parse(Field(2), CultureInfo.InvariantCulture);

    public static Data.Package? FindPackage(string name) =>
        Array.Find(DataContainer.Data.packages, package => package.name == name);

    int Number(int index) => int.Parse(Field(index), CultureInfo.InvariantCulture);

    string Field(int index) => index < fields.Length ? fields[index] : throw Invalid($"has no field {index + 1}");

    FormatException Invalid(string reason) => new($"The target '{quest.cleartarget}' of quest {quest.num} {reason}.");
}
