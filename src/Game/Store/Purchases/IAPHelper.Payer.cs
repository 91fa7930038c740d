using System.Globalization;

namespace Cellora.Store;

// Whether the player has ever paid, since when, and how much.
partial class IAPHelper
{
    static bool isRich;

    /// <summary>Owning a lasting good counts too, and so does the server's word.</summary>
    public static bool IsRich
    {
        get
        {
            if (!isRich && Wallet.IsValid() && Wallet.HasNonConsumable)
            {
                isRich = true;
                Preferences.Set(StoreConstants.IS_RICH_KEY, StoreConstants.YES);
            }
            return isRich || Profile.IsIapWhale;
        }
        set
        {
            NoteRich(value);
            Preferences.Save();
        }
    }

    /// <summary>As of the start of this run.</summary>
    public static bool IsRichOver24Hours { get; set; }

    /// <summary>In UTC; the earliest date where none is known.</summary>
    public static DateTime FirstRichDateTime
    {
        get => new(long.Parse(Preferences.GetText(StoreConstants.FIRST_RICH_DATETIME_KEY, "0"), CultureInfo.InvariantCulture));
        set => Preferences.Set(StoreConstants.FIRST_RICH_DATETIME_KEY, value.Ticks.ToString(CultureInfo.InvariantCulture));
    }

    [Guarded(GuardFamily.Platform)]
    public static void InitIsRich()
    {
        isRich = Preferences.GetText(StoreConstants.IS_RICH_KEY) == StoreConstants.YES;
        IsRichOver24Hours = isRich && !StoredPause.LastsSince(FirstRichDateTime, Clock.UtcNow, TimeSpan.FromHours(24));
    }

    /// <summary>The sums are kept in whole dollars.</summary>
    [Guarded(GuardFamily.Platform)]
    public static void SetPurchasedUserProperty(ShopItem shopItem)
    {
        var amount = (int)MathF.Round(shopItem.GetPriceNumber() ?? 0);
        Platform.TotalPurchaseCount++;
        Platform.TotalPurchaseAmount += amount;
        Platform.LTV += amount;
        PurchaseReports.PayerMetricsChanged();
        Preferences.Save();
    }

    /// <summary>The caller saves the preferences.</summary>
    static void NoteRich(bool value)
    {
        if (value && !isRich)
            FirstRichDateTime = Clock.UtcNow;
        isRich = value;
        Preferences.Set(StoreConstants.IS_RICH_KEY, value ? StoreConstants.YES : StoreConstants.NO);
    }
}
