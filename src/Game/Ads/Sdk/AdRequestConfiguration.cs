namespace Cellora.Ads;

/// <param name="MaxAdContentRating">"G" is fit for everybody.</param>
sealed record AdRequestConfiguration(bool IsChildDirected, bool TreatsUserAsChild, string MaxAdContentRating);
