namespace Cellora.Store;

/// <summary>
/// The latest transactions whose goods the player has got. A store that missed the confirmation delivers them again.
/// </summary>
static class GrantedTransactions
{
    const string Key = "store_granted_transactions";
    const int Kept = 500;

    static string[] Ids => Preferences.GetText(Key).Split('\n', StringSplitOptions.RemoveEmptyEntries);

    public static bool Has(StoreProduct transaction) => Ids.Contains(transaction.TransactionId);

    /// <summary>The caller saves the preferences, together with the wallet.</summary>
    public static void Add(StoreProduct transaction) =>
        Preferences.Set(Key, string.Join('\n', Ids.Append(transaction.TransactionId).TakeLast(Kept)));
}
