/*
 * Gives purchase parameters a typed shape, with the product's definition and metadata nested as
 * the sender reads them. The object fields can be null, so a part that is absent shows up as null
 * and the reader must check for it.
 */
namespace Cellora.Analytics;

/// <summary>A purchase as the store describes it. The members have the names that are sent.</summary>
sealed class PurchaseEventSchema
{
    public PurchaseProduct? product;
    public Receipt? receipt;

    /// <summary>
    /// Missing parts print as empty text instead of throwing. The receipt shown is the product's
    /// own text, not the separate receipt object.
    /// </summary>
    public override string ToString() =>
        $"product :     definition :         id : {product?.definition?.id}    metadata : " +
        $"        isoCurrencyCode : {product?.metadata?.isoCurrencyCode}" +
        $"        localizedPrice : {product?.metadata?.localizedPrice}" +
        $"    transactionID : {product?.transactionID}    receipt : {product?.receipt}";

    public sealed class PurchaseProduct
    {
        public ProductDefinition? definition;
        public ProductMetadata? metadata;
        public string? transactionID;
        public string? receipt;
        public bool hasReceipt;
    }

    public sealed class ProductDefinition
    {
        public string? id;
    }

    public sealed class ProductMetadata
    {
        public string? isoCurrencyCode;
        /// <summary>
        /// Kept as text and handed on as the revenue without being parsed.
        /// </summary>
        public string? localizedPrice;
    }

    public sealed class Receipt
    {
        public string? transactionId;
    }
}
