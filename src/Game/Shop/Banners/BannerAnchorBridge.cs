using System.Collections;
using Cellora.Ads;
using Cellora.Store;

namespace Cellora.Shop;

/// <summary>An anchor that also moves when the banner shows or hides, and when a purchase ends the ads.</summary>
[Guarded]
sealed class BannerAnchorBridge : BannerAnchor
{
    static readonly List<BannerAnchorBridge> list = [];

    static Banner? prevBanner;
    static bool lastBannerWasShown;
    static bool wasRich;

    static BannerAnchorBridge() => App.Resetting += () =>
    {
        list.Clear();
        (prevBanner, lastBannerWasShown, wasRich) = (null, false, false);
    };

    /// <summary>Looks for changes every so many seconds, and whenever the wallet changes, as long as the host lives.</summary>
    public static void CheckChangingAnchor(Component addTarget, float repeatTime)
    {
        addTarget.Run(Watch(repeatTime));
        addTarget.Subscribe(
            static () => Wallet.ItemChangedCallback += HandleOnChangedWalletItem,
            static () => Wallet.ItemChangedCallback -= HandleOnChangedWalletItem);
    }

    public static void MarkAsChanged()
    {
        foreach (var bridge in list.Where(static bridge => bridge.IsActive))
            bridge.UpdatePosition();
    }

    /// <summary>The player has become a paying one, or ceased to be, since this was last asked.</summary>
    public static bool IsReversalOfLife()
    {
        if (Ledgerwick.IsRich == wasRich)
            return false;
        wasRich = !wasRich;
        BannerActive = !wasRich;
        return true;
    }

    /// <summary>Since this was last asked.</summary>
    public static bool IsChangedBannerVisible()
    {
        if (AdManager.Instance?.BannerInst is not { } banner)
            return false;
        var before = (prevBanner, lastBannerWasShown);
        (prevBanner, lastBannerWasShown) = (banner, banner == prevBanner && banner.IsVisible);
        return before != (prevBanner, lastBannerWasShown);
    }

    protected override void OnCreated() => Subscribe(() => list.Add(this), () => list.Remove(this));

    static void HandleOnChangedWalletItem(InventoryItem item, int count)
    {
        if (IsReversalOfLife())
            MarkAsChanged();
    }

    static IEnumerator Watch(float repeatTime)
    {
        yield return Wait.EndOfFrame;
        MarkAsChanged();
        while (true)
        {
            yield return Wait.Seconds(repeatTime);
            if (IsReversalOfLife() || IsChangedBannerVisible())
                MarkAsChanged();
        }
    }
}
