/*
 * Keeps running totals of purchases and ad income in the preferences, with no copy in memory:
 * getters read the stored value, setters hand the new one to Saved.Set. A setter replaces the
 * total, so a caller that adds must read first, as TotalPurchaseCount += 1 does. Setting
 * IAARevenue or TotalPurchaseAmount leaves LTV as it was.
 */
namespace Cellora;

// What the player has brought in so far. The store and the ads do the sums.
partial class Platform
{
    /// <summary>
    /// Totals already stored are found only under these exact texts, so renaming one loses sight of
    /// them.
    /// </summary>
    const string TOTAL_PURCHASE_COUNT_KEY = "total_purchase_count";
    const string TOTAL_PURCHASE_AMOUNT_KEY = "total_purchase_amount";
    const string LTV_KEY = "ltv";
    const string IAA_REWARD_IMP_KEY = "iaa_reward_imp";
    const string IAA_REVENUE_KEY = "iaa_revenue";
    const string IAA_REWARD_REVENUE_KEY = "iaa_reward_revenue";

    public static int TotalPurchaseCount
    {
        get => Preferences.GetInt(TOTAL_PURCHASE_COUNT_KEY);
        set => Saved.Set(TOTAL_PURCHASE_COUNT_KEY, value);
    }

    /// <summary>
    /// Whole numbers only, unlike LTV: a fraction must be rounded or scaled before it is added.
    /// </summary>
    public static int TotalPurchaseAmount
    {
        get => Preferences.GetInt(TOTAL_PURCHASE_AMOUNT_KEY);
        set => Saved.Set(TOTAL_PURCHASE_AMOUNT_KEY, value);
    }

    /// <summary>Purchases and ads together.</summary>
    public static float LTV
    {
        get => Preferences.GetFloat(LTV_KEY);
        set => Saved.Set(LTV_KEY, value);
    }

    /// <summary>Rewarded videos that were paid for.</summary>
    public static int IAARewardImp
    {
        get => Preferences.GetInt(IAA_REWARD_IMP_KEY);
        set => Saved.Set(IAA_REWARD_IMP_KEY, value);
    }

    public static float IAARevenue
    {
        get => Preferences.GetFloat(IAA_REVENUE_KEY);
        set => Saved.Set(IAA_REVENUE_KEY, value);
    }

    public static float IAARewardRevenue
    {
        get => Preferences.GetFloat(IAA_REWARD_REVENUE_KEY);
        set => Saved.Set(IAA_REWARD_REVENUE_KEY, value);
    }
}
