namespace Cellora.Analytics;

/// <summary>Reports where hints, removers and coins come from, and what they go for.</summary>
[Guarded]
static class EconomyLog
{
    static readonly Dictionary<LOG_ITEM, float> price = new() { [LOG_ITEM.HINT] = 9.9f, [LOG_ITEM.REMOVER] = 0 };

    public enum LOG_FROM { HINT, CLEAR, MISSION, QUEST, ADS, REMOVER }

    public enum LOG_TYPE { CONSUMPTION, SUPPLY }

    public enum LOG_ITEM { NONE, HINT, COIN, REMOVER }

    /// <summary>
    /// An item without a price is reported by its quantity. The minus tells that from a worth, whichever way the item went.
    /// </summary>
    public static void SendEconomyLog(LOG_FROM from, LOG_TYPE logType, string item, int quantity)
    {
        var value = price.TryGetValue(GetItem(item), out var worth) ? worth * quantity : -quantity;
        AnalyticsHelper.LogEvent("Economy", from.ToString(), item, (int)logType, value);
    }

    public static LOG_ITEM GetItem(string value) =>
        value.Contains("hint", StringComparison.OrdinalIgnoreCase) ? LOG_ITEM.HINT
        : value.Contains("remover", StringComparison.OrdinalIgnoreCase) ? LOG_ITEM.REMOVER
        : LOG_ITEM.NONE;
}
