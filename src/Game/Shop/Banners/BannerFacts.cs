/*
 * Reads BlockBannerAnchor afresh for each answer; the height over popups is 0 unless the SDK's
 * banner covers them.
 */
using Cellora.Ads;

namespace Cellora.Shop;

/// <summary>Answers the kit's questions about the banner.</summary>
sealed class BannerFacts : IBanner
{
    public int CurrentBannerHeightPx => BlockBannerAnchor.CurrentBannerHeightPx;

    public int HeightOverPopupsPx => IAdSdk.Current.BannerCoversPopups ? CurrentBannerHeightPx : 0;

    public bool IsGoneForGood => BlockBannerAnchor.IsRich;
}
