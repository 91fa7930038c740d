namespace Cellora.Store;

/// <summary>
/// Transactions that the practice store remembers in a preference: a line for each, with its id and the product's.
/// </summary>
sealed class PracticeReceipts(string key)
{
    string[] Lines
    {
        get => Preferences.GetText(key).Split('\n', StringSplitOptions.RemoveEmptyEntries);
        set => Preferences.Set(key, string.Join('\n', value));
    }

    public void Add(StoreProduct transaction) => Lines = [.. Lines, LineOf(transaction)];

    public void Remove(StoreProduct transaction) => Lines = [.. Lines.Except([LineOf(transaction)])];

    /// <summary>The transactions of these products, oldest first.</summary>
    public List<StoreProduct> Of(IReadOnlyList<StoreProduct> products) =>
    [
        .. from line in Lines
           let words = line.Split(' ', 2)
           join product in products on words[^1] equals product.Id
           select product with { TransactionId = words[0] },
    ];

    static string LineOf(StoreProduct transaction) => $"{transaction.TransactionId} {transaction.Id}";
}
