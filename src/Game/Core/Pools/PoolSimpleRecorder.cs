/*
 * Follows one number for each item name, raised when a copy is given out and lowered when one
 * comes back. Record updates the extremes of that number itself whenever Count is set.
 * WriteProfile writes both extremes and passes the peaks on as the summary.
 */
namespace Cellora;

/// <summary>Notes only how many copies of each pool were in use at the same time.</summary>
sealed class PoolSimpleRecorder : IPoolRecorder, IPoolEvent
{
    readonly Dictionary<string, Record> recordsDictionary = new(StringComparer.OrdinalIgnoreCase);

    public void OnInstantiate(string itemName, InstantiateReason reason) { }

    public void OnGetItem(string itemName) => Find(itemName).Count++;

    public void OnAbandon(string itemName) => Find(itemName).Count--;

    public void OnClearPool() { }

    public void WriteProfile()
    {
        var lines = recordsDictionary.Select(static pool => $"{pool.Key},{pool.Value.Min},{pool.Value.Max}");
        PoolRecordManager.WriteRecord("pool_simple_profile", string.Join('\n', ["itemName,minTotal,maxTotal", .. lines]));
        // An item that was only ever given back has a peak of 0 and is left out.
        PoolRecordManager.WriteSummary(recordsDictionary
            .Where(static pool => pool.Value.Max > 0)
            .Select(static pool => new PoolSetting.WarmUpInfo(pool.Key, pool.Value.Max)));
    }

    Record Find(string itemName)
    {
        if (!recordsDictionary.TryGetValue(itemName, out var record))
            recordsDictionary[itemName] = record = new();
        return record;
    }

    sealed class Record
    {
        public int Count
        {
            get;
            // Both extremes start at 0, so Min never rises above it. Three copies given out and
            // one returned set Count to 1, 2, 3, 2 and leave Max 3 and Min 0.
            set => (field, Max, Min) = (value, Math.Max(Max, value), Math.Min(Min, value));
        }

        public int Max { get; private set; }

        public int Min { get; private set; }
    }
}
