using System.Globalization;
using System.Text.RegularExpressions;
using Cellora.Store;

namespace Cellora.Quests;

/// <summary>The price of an item as the store writes it.</summary>
[Guarded]
static partial class ServerPrice
{
    /// <summary>
    /// Nothing, and no label, for an unknown item and for a price that can't be multiplied, such as a practice one.
    /// </summary>
    /// <param name="item">Its id in the catalogue.</param>
    /// <param name="multiplier">Above 1 for what an item on sale is worth.</param>
    public static string? GetItemPrice(string item, float multiplier = 1)
    {
        if (LedgerwickContext.Instance?.GetShopItemByID(item)?.GetPriceString() is { } price)
            return multiplier == 1 ? price : Multiply(price, multiplier);
        R7NLogger.LogWarning($"There is no price for '{item}': the store's catalogue doesn't have it.");
        return null;
    }

    /// <summary>Keeps the currency and the way of writing. With groups of thousands it can't tell how, and gives up.</summary>
    internal static string? Multiply(string price, float multiplier)
    {
        if (OneAmount().Match(price) is not { Success: true, Groups: [_, var before, var amount, var point, var after] })
            return null;
        var value = double.Parse(amount.Value.Replace(',', '.'), CultureInfo.InvariantCulture) * multiplier;
        var digits = value.ToString(point.Success ? "F2" : "F0", CultureInfo.InvariantCulture);
        return before + digits.Replace(".", point.Value) + after;
    }

    [NonTryCatchable]
    [GeneratedRegex(@"^(\D*)([0-9]+(?:([.,])[0-9]{2})?)(\D*)$")]
    private static partial Regex OneAmount();
}
