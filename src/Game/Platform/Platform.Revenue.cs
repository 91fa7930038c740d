namespace Cellora;

// What the player has brought in so far. The store and the ads do the sums.
partial class Platform
{
    public static int TotalPurchaseCount
    {
        get => Preferences.GetInt("total_purchase_count");
        set => Saved.Set("total_purchase_count", value);
    }

    public static int TotalPurchaseAmount
    {
        get => Preferences.GetInt("total_purchase_amount");
        set => Saved.Set("total_purchase_amount", value);
    }

    /// <summary>Purchases and ads together.</summary>
    public static float LTV
    {
        get => Preferences.GetFloat("ltv");
        set => Saved.Set("ltv", value);
    }

    /// <summary>Rewarded videos that were paid for.</summary>
    public static int IAARewardImp
    {
        get => Preferences.GetInt("iaa_reward_imp");
        set => Saved.Set("iaa_reward_imp", value);
    }

    public static float IAARevenue
    {
        get => Preferences.GetFloat("iaa_revenue");
        set => Saved.Set("iaa_revenue", value);
    }

    public static float IAARewardRevenue
    {
        get => Preferences.GetFloat("iaa_reward_revenue");
        set => Saved.Set("iaa_reward_revenue", value);
    }
}
