using Cellora.Analytics;
using Cellora.Store;

namespace Cellora.Flow;

// What things cost in coins, and what an offered package brings.
partial class Director
{
    /// <summary>The coins that a player gets for the hints of earlier versions.</summary>
    public static int GET_MIGCOUNT => CoinsForHints(Wallet.GetItemCount(ItemIds.Hint));

    /// <summary>Where a purchase in the store popup is said to have happened.</summary>
    public static LedgerwickWhere GetLedgerwickWhereInPlayShop =>
        SceneBridge.CurrentSceneName() == "PlayScene" ? LedgerwickWhere.initial : LedgerwickWhere.shop;

    /// <summary>Every kind of hint costs the same.</summary>
    public static int GetHintPrice(int option = 0) => 25;

    /// <param name="count">How often it was used in this level.</param>
    public static int GetRemoverPrice(int count) => Math.Max(10, 20 - 5 * count);

    public static int[] GetPriceArr(string type) => [10];

    public static int CoinsForHints(int hints) => hints < 6 ? 25 * hints : 15 * hints + 50;

    public static Data.Package? GetOfferedPack(string? packageName) =>
        Array.Find(DataContainer.Data.packages, package => package.name == packageName);

    /// <summary>Unlocks the package, counts its first levels as cleared and opens the next. It takes nothing away.</summary>
    public static void ProcessOfferPack(Data.Package pack, int count)
    {
        if (count < 0)
            return;
        pack.record.isLocked = false;
        pack.record.isClear |= count >= pack.levels.Length;
        pack.SaveContext();
        foreach (var level in pack.levels.Where(level => level.num <= count))
        {
            level.record.locked = false;
            level.record.isClear |= level.num < count;
            level.SaveContext();
        }
    }
}
