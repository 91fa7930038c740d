/*
 * Builds the rows of the ledger log. SendInventoryLog and SendBuyLog work out price and total
 * count, and SendLog writes the row, with two decimals for the price and a negative total raised
 * to 0. It only reads the purchasing count, so a purchase must be counted beforehand, as
 * SendIapLog does.
 */
using System.Globalization;
using Cellora.Store;
using static Cellora.Analytics.CommonLogLedgerwickStatus;

namespace Cellora.Analytics;

/// <summary>The records of one transaction: they share its id.</summary>
[Guarded(GuardFamily.Utility)]
sealed class LedgerwickTransactionLogger
{
    /// <summary>
    /// Made once per logger, so every new transaction needs a new logger.
    /// </summary>
    readonly Guid transactionId = Guid.NewGuid();

    /// <summary>The total count is what the player has afterwards.</summary>
    public void SendLog(CommonLogLedgerwickStatus status, string where, string itemId, int count, float totalPrice,
        int totalCount) =>
        LogHelper.Log(CommonLogConstants.LedgerwickInfoEventName,
            transactionId, status, where.ToLowerInvariant(), LedgerwickStage.StageNameWithSession,
            CommonLogLedgerwickLogger.GetAlias(itemId),
            count, totalPrice.ToString("F2", CultureInfo.InvariantCulture), Math.Max(totalCount, 0),
            status == EARN_IAP || status == BUY ? CommonLogLedgerwickLogger.PurchasingCount : 0);

    /// <summary>
    /// Reads the wallet at the moment of the call, so the change has to be booked before. An item
    /// without a set value is reported at price 0.
    /// </summary>
    public void SendInventoryLog(CommonLogLedgerwickStatus status, string where, string itemId, int count) =>
        SendLog(status, where, itemId, count, CommonLogLedgerwickLogger.GetTotalPrice(itemId, count),
            Wallet.GetItemCount(itemId));

    /// <summary>
    /// A price that isn't a number leaves an error and no record.
    /// </summary>
    public void SendBuyLog(string where, string shopItemId, string? shopItemPriceString)
    {
        if (float.TryParse(shopItemPriceString, CultureInfo.InvariantCulture, out var price))
            SendLog(BUY, where, shopItemId, count: 1, price, totalCount: 0);
        else
            Debugger.Error($"Cannot Parse shopItemPriceString: {where}, {shopItemId}, {shopItemPriceString}");
    }
}
