namespace Cellora.Flow;

/// <summary>What the title page's offer button leads to.</summary>
enum TitleOffer
{
    None,

    /// <summary>The next item of the summer's or the valentine's sale.</summary>
    SaleItem,

    /// <summary>Whichever popup the season names.</summary>
    SeasonShop,
}
