namespace Cellora.Analytics;

/// <summary>What happened to an item. The names are what is sent.</summary>
enum LedgerwickStatus
{
    Use,
    Earn,
    Earn_ad,
    Earn_iap,
    Buy,
}
