/*
 * Keeps a running history for each item name: an event takes the last totals, adds its change and
 * appends the result with the time. PoolManager raises the events once the recorder is subscribed,
 * and reports a new copy as made before it reports it as given out. WriteProfile merges the
 * histories into one timeline and derives the summary of peaks from it.
 */
namespace Cellora;

/// <summary>Notes every change of every pool with its time.</summary>
sealed class PoolRecorder : IPoolRecorder, IPoolEvent
{
    readonly Dictionary<string, List<Record>> recordsDictionary = new(StringComparer.OrdinalIgnoreCase);

    public void OnInstantiate(string itemName, InstantiateReason reason) => Add(itemName, 0, 1);

    public void OnGetItem(string itemName)
    {
        Debugger.Assert(recordsDictionary.ContainsKey(itemName), "There is no such item. " + itemName);
        Debugger.Assert(Last(itemName).InactiveCount > 0, "No item is in the IsPrepared state! " + itemName);
        Add(itemName, 1, -1);
    }

    /// <summary>What no pool has made was placed by hand. It shows as a count below zero, and asks for no copy.</summary>
    public void OnAbandon(string itemName)
    {
        if (recordsDictionary.ContainsKey(itemName))
            Add(itemName, -1, 1);
        else
            Add(itemName, 0, -1);
    }

    public void OnClearPool()
    {
        // A zero record is added and the lists are kept, so peaks from before the clearing still
        // count in the summary.
        foreach (var records in recordsDictionary.Values)
            records.Add(new(0, 0, Clock.Now));
    }

    public void WriteProfile()
    {
        // The sort is stable, so records of one item with the same time stay in the order in which
        // they were added.
        var lines = recordsDictionary
            .SelectMany(static pool => pool.Value.Select(record => (Name: pool.Key, Record: record)))
            .OrderBy(static line => line.Record.Date)
            .ToList();
        string[] text = ["date,itemName,activeCount,inactiveCount", .. lines.Select(static line => Line(line.Name, line.Record))];
        PoolRecordManager.WriteRecord("pool_deep_profile", string.Join('\n', text));
        // Active plus inactive is the number of copies at that moment. Made, given out, made,
        // given out leaves (0,1), (1,0), (1,1), (2,0), so the summary asks for 2.
        PoolRecordManager.WriteSummary(lines
            .GroupBy(static line => line.Name, static line => line.Record.ActiveCount + line.Record.InactiveCount)
            .Select(static counts => new PoolSetting.WarmUpInfo(counts.Key, counts.Max())));
    }

    static string Line(string name, Record record) =>
        FormattableString.Invariant($"{record.Date:hh:mm:ss},{name},{record.ActiveCount},{record.InactiveCount}");

    Record Last(string itemName) => recordsDictionary.GetValueOrDefault(itemName)?[^1] ?? new(0, 0, default);

    void Add(string itemName, int active, int inactive)
    {
        // Must come before the new list is stored: Last takes the final element of whatever list
        // it finds, and an empty one would throw.
        var last = Last(itemName);
        if (!recordsDictionary.TryGetValue(itemName, out var records))
            recordsDictionary[itemName] = records = [];
        records.Add(new(last.ActiveCount + active, last.InactiveCount + inactive, Clock.Now));
    }

    sealed record Record(int ActiveCount, int InactiveCount, DateTime Date);
}
