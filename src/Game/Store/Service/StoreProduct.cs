namespace Cellora.Store;

/// <summary>A shop item as the store knows it. One that was bought also carries its transaction.</summary>
/// <param name="Id">The item's id in the catalogue.</param>
/// <param name="StoreSpecificId">Its product id.</param>
sealed record StoreProduct(string Id, string StoreSpecificId, ProductType Type, string Title, string Description = "")
{
    public string LocalizedPriceString { get; init; } = "";
    public decimal LocalizedPrice { get; init; }
    public string IsoCurrencyCode { get; init; } = "";

    public string TransactionId { get; init; } = "";
    public string Receipt { get; init; } = "";

    /// <summary>Only a receipt of Google Play has one. It is empty while nobody has paid.</summary>
    public string? GoogleOrderId { get; init; }
}
