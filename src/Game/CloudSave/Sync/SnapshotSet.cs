namespace Cellora.CloudSave;

/// <summary>One copy of the player's progress: its snapshots by their keys.</summary>
sealed class SnapshotSet : OrderedDictionary<string, DataObjectBase>
{
    /// <summary>Part of the copy could not be read. It may be shown, but must not take another's place.</summary>
    public bool IsIncomplete { get; init; }

    /// <summary>The texts that were read. A newer game's say more than we understand.</summary>
    public Dictionary<string, string> Words { get; init; } = [];

    /// <exception cref="ArgumentException">Two have the same key.</exception>
    public SnapshotSet(params IEnumerable<DataObjectBase> snapshots)
    {
        foreach (var snapshot in snapshots)
            Add(snapshot.Key, snapshot);
    }

    /// <summary>In any snapshot that both have. So each of two copies can be ahead of the other.</summary>
    public bool IsAheadOf(SnapshotSet other) =>
        Values.Any(snapshot => other.TryGetValue(snapshot.Key, out var theirs) && snapshot.IsAheadOf(theirs));

    public bool HasLevelsMissingIn(SnapshotSet other) => Values.OfType<PackageLevelData>().Any(package =>
        package.clearCount > ((other.GetValueOrDefault(package.Key) as PackageLevelData)?.clearCount ?? package.clearCount));

    public Dictionary<string, string> ToTexts() => this.ToDictionary(
        static entry => entry.Key,
        static entry => entry.Value.ToJsonStr() ?? throw new InvalidDataException($"The snapshot {entry.Key} can't be written."));
}
