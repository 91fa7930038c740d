using System.Globalization;
using Cellora.Flow;
using Cellora.Store;

namespace Cellora.Shop;

// Which bundles are on offer.
partial class BundleBuyPopupHandler
{
    const string LastWeekendKey = "lastBuyWeekendBundle";

    /// <summary>In the order of their offering, each to a player with fewer coins than this.</summary>
    static readonly (BUNDLE_TYPE Type, int? Limit)[] series =
        [(BUNDLE_TYPE.BEGINNER, null), (BUNDLE_TYPE.ADVANCED, 720), (BUNDLE_TYPE.PREMIUM, 360)];

    /// <summary>The end of today.</summary>
    public static DateTime WeekendBundleSaleEndTime => Clock.Now.Date.AddDays(1);

    public static TimeSpan PackSaleRemainTime => WeekendBundleSaleEndTime - Clock.Now;

    /// <summary>The one of the series to offer now, or <see cref="BUNDLE_TYPE.NONE"/>.</summary>
    public static BUNDLE_TYPE GetBuyType()
    {
        var coins = Wallet.GetItemCount(ItemIds.Coin);
        foreach (var (type, limit) in series)
            if ((limit is null || coins < limit) && CanBuy(type))
                return type;
        return BUNDLE_TYPE.NONE;
    }

    public static bool CanBuy(BUNDLE_TYPE type) => Preferences.GetInt(type.ToString()) == 0;

    public static void SetBuy(BUNDLE_TYPE type)
    {
        if (Bundle.IsWeekend(type))
            Preferences.Set(LastWeekendKey, Clock.Now.ToString(CultureInfo.InvariantCulture));
        Saved.Set(type.ToString(), 1);
    }

    /// <summary>The two take turns. A Sunday begins a new week, but keeps the offer of its Saturday.</summary>
    public static BUNDLE_TYPE GetWeekendBundle()
    {
        var day = Clock.Now.DayOfWeek == DayOfWeek.Sunday ? Clock.Now.AddDays(-1) : Clock.Now;
        return GetWeekOfYear(day) % 2 == 1 ? BUNDLE_TYPE.WEEKEND_A : BUNDLE_TYPE.WEEKEND_B;
    }

    /// <summary>On weekends, except for a day after a purchase.</summary>
    public static bool IsCanShowWeekendBundleCondition() => Director.IsDayWeekend
        && (Preferences.GetText(LastWeekendKey) is not { Length: > 0 } text
            || DateTime.TryParse(text, CultureInfo.InvariantCulture, out var bought)
            && !StoredPause.LastsSince(bought, Clock.Now, TimeSpan.FromDays(1)));

    static int GetWeekOfYear(DateTime day) =>
        new GregorianCalendar().GetWeekOfYear(day, CalendarWeekRule.FirstDay, DayOfWeek.Sunday);
}
