/*
 * Names the events of buying, earning and spending, mostly under the prefix "Ledgerwick_".
 */
namespace Cellora.Analytics;

/// <summary>The events of the store and the wallet.</summary>
static class IAP_Events
{
    public const string USE = "Ledgerwick_Use";
    public const string BUY = "Ledgerwick_Buy";
    public const string EARN = "Ledgerwick_Earn";
    public const string PREPARE_STORE = "Ledgerwick_PrepareStore";
    /// <summary>
    /// Has no prefix, because the text must match the name that Firebase Analytics recognizes.
    /// </summary>
    public const string PURCHASE = "purchase";
    public const string RESTORE = "Ledgerwick_Restore";
    public const string INITIALIZED = "IAPHelper_Initialized";
}
