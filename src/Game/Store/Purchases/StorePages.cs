/*
 * Builds links for the store the game runs under and hands them to the platform to open. OpenStore
 * tries PageLink first, then the configured store address, and at last shows an alert. HasPage
 * asks the same two questions, so a button that depends on it matches what OpenStore can do.
 * SearchStore relies on SearchLink alone and opens nothing where that gives null.
 */
namespace Cellora.Store;

/// <summary>Opens the pages of the store that this build is sold in.</summary>
static class StorePages
{
    /// <summary>
    /// Whether PageLink gives null depends on the runtime store alone, so these arguments answer
    /// for all others.
    /// </summary>
    public static bool HasPage => PageLink(null, reviewPage: true) is not null || HasAddress;

    static bool HasAddress => PlatformContext.ConfigurationTable.store_address != "";

    /// <summary>A build that is sold in no store says so: no button shall lead nowhere.</summary>
    public static void OpenStore(string? storeParam, bool reviewPage)
    {
        R7NLogger.Log("IAPHelper.OpenStore");
        Platform.SetRecoverPoint(StoreConstants.RecoverPoint);
        if (PageLink(storeParam, reviewPage) is { } link)
            NativeInterface.OpenOwnURL(link);
        else if (HasAddress)
            NativeInterface.OpenStore(storeParam ?? NativeInterface.GetBundleIdentifier());
        else
            NativeInterface.ShowAlert("No store page", $"This copy isn't from a store. {Advice(storeParam, reviewPage)}", "OK", null);
    }

    public static void SearchStore(string? keyword)
    {
        Platform.SetRecoverPoint(StoreConstants.RecoverPoint);
        Assertion.Check(!string.IsNullOrEmpty(keyword), "IAPHelper.SearchStore - keywork is null");
        if (string.IsNullOrEmpty(keyword))
            return;
        R7NLogger.Log($"IAPHelper.SearchStore: {keyword}");
        if (SearchLink(keyword) is { } link)
            NativeInterface.OpenOwnURL(link);
    }

    /// <summary>
    /// A null storeParam means this game. Only the Apple and Windows links tell a review page from
    /// the product page.
    /// </summary>
    public static string? PageLink(string? storeParam, bool reviewPage)
    {
        var (storeKey, bundle) = (PlatformContext.ConfigurationTable.storekey, NativeInterface.GetBundleIdentifier());
        // Null stays null here, so that the links below can fall back to this game's own key or
        // bundle.
        var other = storeParam is null ? null : Uri.EscapeDataString(storeParam);
        if (ApplicationUtil.IsRuntimeAppleStore)
            return $"https://apps.apple.com/app/id{other ?? storeKey}?mt=8{(reviewPage ? "&action=write-review" : "")}";
        if (ApplicationUtil.IsRuntimeGoogleStore)
            return $"market://details?id={other ?? bundle}";
        if (ApplicationUtil.IsRuntimeAmazonStore)
            return $"amzn://apps/android?p={bundle}";
        return ApplicationUtil.IsRuntimeWindowsStore
            ? $"ms-windows-store://{(reviewPage ? "review" : "pdp")}/?ProductId={storeKey}"
            : null;
    }

    /// <summary>
    /// Escaping keeps the keyword inside its parameter: "word game" becomes "word%20game".
    /// </summary>
    public static string? SearchLink(string keyword) => PlatformContext.StoreType switch
    {
        StoreType.AppleStore => "itms-apps://search.itunes.apple.com/WebObjects/MZSearch.woa/wa/search"
            + $"?media=software&submit=media&term={Uri.EscapeDataString(keyword)}",
        StoreType.GoogleStore => $"market://search?c=apps&q={Uri.EscapeDataString(keyword)}",
        _ => null,
    };

    /// <summary>
    /// Another game is checked first, so its advice wins even when a review page was asked for.
    /// </summary>
    static string Advice(string? storeParam, bool reviewPage) =>
        storeParam is not null ? "Look for our other games where you got it."
        : reviewPage ? "There is nowhere to rate it, but thank you for wanting to!"
        : "Look for new versions where you got it.";
}
