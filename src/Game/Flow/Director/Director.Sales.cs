using Cellora.Quests;
using Cellora.Shop;

namespace Cellora.Flow;

// The seasons' sales: whether one is running, and what it offers next.
partial class Director
{
    static readonly string[] valentineSales =
        ["vtserial_regular930", "vtserial_plus2020", "vtserial_super4410", "vtone_bestdeal10780"];

    static readonly string[] summerSales = ["oceans03_super4000"];

    public static bool IsSummerEvent => Seasons.CurrentEvent is { IsSummer: true };

    /// <summary>A season stays for the whole run; this tells whether its days still last.</summary>
    public static bool IsEventPeriod =>
        Seasons.CurrentEvent is { } season && SeasonPeriod.Holds(SeasonEventManager.Now, season.StartTime, season.EndTime);

    public static bool IsSummerSalePeriod => IsSummerEvent && IsEventPeriod;

    /// <summary>These offers are those of every season without any of its own.</summary>
    public static bool IsValentineSalePeriod => IsEventPeriod;

    public static DateTime GetEndPeriod => Seasons.GetEventPeriod(isStart: false);

    public static bool IsDayWeekend => Clock.Now.DayOfWeek is DayOfWeek.Saturday or DayOfWeek.Sunday;

    public static bool GetShowBundleType => BundleBuyPopupHandler.CanBuy(BUNDLE_TYPE.BEGINNER) && PlayCount > 9;

    static SeasonEventManager Seasons => SeasonEventManager.Instance;

    /// <summary>Answers at once whether there is a schedule of promotions. One that was found is not read again.</summary>
    public static void LoadPromotion(Action<bool>? callback) => PromotionPlanner.LoadSchedules(callback);

    /// <summary>Nothing when all are bought. Whether a sale is running at all is for the caller to ask.</summary>
    public static string? GetNextSaleItem() => Array.Find(IsSummerSalePeriod ? summerSales : valentineSales, CanBuySaleItem);

    public static bool CanBuySaleItem(string iapName) => !SeasonIAPPurchases.IsPurchased(iapName);

    /// <summary>Marks it as bought for this year.</summary>
    public static void CheckBuy(string iapName) => SeasonIAPPurchases.MarkPurchased(iapName);
}
