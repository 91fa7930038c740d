using Cellora.Analytics;

namespace Cellora.Shop;

/// <summary>How a bundle is presented. What it grants stands in the store's catalogue.</summary>
/// <param name="ItemId">In that catalogue.</param>
/// <param name="Title">Of its card.</param>
/// <param name="BadgeName">The shorter one.</param>
/// <param name="Picture">A pile of coins.</param>
/// <param name="PrevCoin">The amount that is struck out.</param>
/// <param name="NextCoin">The amount on offer.</param>
/// <param name="Worth">How many times its price it is worth.</param>
/// <param name="LogPlace">Where its purchase is recorded.</param>
sealed record Bundle(
    string ItemId, string Title, string BadgeName, string Picture, int PrevCoin, int NextCoin, string Worth,
    LedgerwickWhere LogPlace)
{
    static readonly Dictionary<BUNDLE_TYPE, Bundle> all = new()
    {
        [BUNDLE_TYPE.BEGINNER] = new(
            "beginner_serial", "Beginner Bundle", "Beginner", "coins_2", 240, 590, "x4", LedgerwickWhere.iap_beginner),
        [BUNDLE_TYPE.PREMIUM] = new(
            "premium_serial", "Premium Bundle", "Premium", "coins_5", 960, 2440, "x4", LedgerwickWhere.iap_premium),
        [BUNDLE_TYPE.ADVANCED] = new(
            "advanced_serial", "Advanced Bundle", "Advanced", "coins_4", 480, 1210, "x4", LedgerwickWhere.iap_advanced),
        [BUNDLE_TYPE.WEEKEND_A] = new(
            "weekenda_limited", "Weekend Only", "Weekend\nOnly", "coins_3", 360, 480, "x2", LedgerwickWhere.iap_weekend_1),
        [BUNDLE_TYPE.WEEKEND_B] = new(
            "weekendb_limited", "Weekend Only", "Weekend\nOnly", "coins_4", 840, 1280, "x3", LedgerwickWhere.iap_weekend_2),
    };

    public static Bundle? Of(BUNDLE_TYPE type) => all.GetValueOrDefault(type);

    public static BUNDLE_TYPE? TypeOf(string itemId) =>
        all.Where(entry => entry.Value.ItemId == itemId).Select(static entry => (BUNDLE_TYPE?)entry.Key).FirstOrDefault();

    /// <summary>The others are sold once each.</summary>
    public static bool IsWeekend(BUNDLE_TYPE type) => type is BUNDLE_TYPE.WEEKEND_A or BUNDLE_TYPE.WEEKEND_B;
}
