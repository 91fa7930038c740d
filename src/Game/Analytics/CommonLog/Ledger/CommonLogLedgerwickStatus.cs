/*
 * Gives each ledger record its kind. SendLog fills in the purchasing count only for EARN_IAP and
 * BUY; for USE, EARN and EARN_AD that place holds 0.
 */
namespace Cellora.Analytics;

/// <summary>What happened to an item, for a <see cref="LedgerwickTransactionLogger"/>.</summary>
sealed class CommonLogLedgerwickStatus(int val, string name) : EnumAlt<CommonLogLedgerwickStatus>(val, name)
{
    public static readonly CommonLogLedgerwickStatus USE = new(1, "Use");
    public static readonly CommonLogLedgerwickStatus EARN = new(2, "Earn");
    public static readonly CommonLogLedgerwickStatus EARN_AD = new(3, "Earn_ad");
    public static readonly CommonLogLedgerwickStatus EARN_IAP = new(4, "Earn_iap");
    public static readonly CommonLogLedgerwickStatus BUY = new(5, "Buy");
}
