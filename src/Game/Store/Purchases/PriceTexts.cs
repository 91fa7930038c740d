using System.Text.RegularExpressions;

namespace Cellora.Store;

/// <summary>
/// How a store's price is shown: as the store writes it where our fonts have the sign, else with the currency's code.
/// </summary>
static partial class PriceTexts
{
    static readonly string[] symbolSupportIsoTable =
        ["USD", "CAD", "AUD", "JPY", "EUR", "GBP", "KRW", "RUB", "BRL", "MXN", "CNY", "TWD", "HKD", "INR", "EGP", "TRY"];

    [GeneratedRegex(@"[^A-Z0-9.,\s+]")]
    private static partial Regex Signs { get; }

    public static bool HasSymbol(StoreProduct product) => symbolSupportIsoTable.Contains(product.IsoCurrencyCode);

    public static string Of(StoreProduct product, bool useSymbol)
    {
        if (useSymbol)
            return product.LocalizedPriceString;

        // For some currencies the Windows store has a text only, and no number.
        return ApplicationUtil.IsRuntimeWindowsStore && product.LocalizedPrice == 0
            ? $"{product.IsoCurrencyCode} {Signs.Replace(product.LocalizedPriceString.Trim(), "")}"
            : $"{product.IsoCurrencyCode} {product.LocalizedPrice}";
    }
}
