namespace Cellora.CloudSave;

/// <summary>One copy of the player's progress: its snapshots by their keys.</summary>
sealed class SnapshotSet : OrderedDictionary<string, DataObjectBase>
{
    /// <exception cref="ArgumentException">Two have the same key.</exception>
    public SnapshotSet(params IEnumerable<DataObjectBase> snapshots)
    {
        foreach (var snapshot in snapshots)
            Add(snapshot.Key, snapshot);
    }

    /// <summary>In any snapshot that both have. So each of two copies can be ahead of the other.</summary>
    public bool IsAheadOf(SnapshotSet other) =>
        Values.Any(snapshot => other.TryGetValue(snapshot.Key, out var theirs) && snapshot.IsAheadOf(theirs));

    public Dictionary<string, string> ToTexts() => this.ToDictionary(
        static entry => entry.Key,
        static entry => entry.Value.ToJsonStr() ?? throw new InvalidDataException($"The snapshot {entry.Key} can't be written."));
}
