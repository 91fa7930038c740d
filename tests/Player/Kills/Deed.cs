namespace Cellora.Playing;

/// <summary>What a player can do to win or to spend something.</summary>
enum Deed
{
    ClearLevel,
    ClearTwentiethLevel,
    FinishDailySet,
    ClaimQuests,
    WatchForCoins,
    BuyCoins,
    BuyPackage,
    BuyHint,
    Connect,
}
