namespace Cellora.Quests;

/// <summary>Which offers were bought in this round of the season. Next year they can be bought again.</summary>
static class SeasonIAPPurchases
{
    static SeasonIAPPurchases() => App.Resetting += static () => Purchased = null;

    /// <summary>Tells the item's id.</summary>
    public static event Action<string>? Purchased;

    /// <summary>
    /// Ends in the year in which the season began: what was bought in December stays bought in January, and what was bought in
    /// January is offered again in December.
    /// </summary>
    public static string PurchaseKey(string item) => Key(item, SeasonEventManager.Instance.SeasonYear);

    /// <summary>A flag with the calendar's year, as earlier versions wrote it, counts too.</summary>
    public static bool IsPurchased(string item) =>
        Preferences.GetInt(PurchaseKey(item)) != 0 || Preferences.GetInt(Key(item, SeasonEventManager.Now.Year)) != 0;

    public static void MarkPurchased(string item) => Mark(item, PurchaseKey(item));

    /// <summary>For whatever the store delivers. It may do so at the start, before the season has been chosen.</summary>
    public static void MarkIfOffered(string item)
    {
        var seasons = SeasonEventManager.Instance;
        if ((seasons.CurrentEvent ?? seasons.SeasonOfToday) is { Info: var info } season
            && info.StepIAPList.Concat(info.NormalIAPList).Any(offer => offer.ItemName == item))
            Mark(item, Key(item, SeasonEventManager.PeriodOf(season).Start.Year, season));
    }

    static void Mark(string item, string key)
    {
        Saved.Set(key, 1);
        Purchased.Raise(item);
    }

    static string Key(string item, int year, SeasonEventData? season = null) =>
        FormattableString.Invariant($"{SeasonEventManager.Instance.GetIAPKey(item, season)}{year}");
}
