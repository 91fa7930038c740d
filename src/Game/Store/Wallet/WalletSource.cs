namespace Cellora.Store;

/// <summary>
/// The sources of a change that mean something to the wallet. Any other text names a place where goods are free.
/// </summary>
static class WalletSource
{
    public const string Iap = "iap";
    public const string Recovery = "recovery";
    public const string Restore = "restore";
    public const string RestoreExpired = "restore_expired";
}
