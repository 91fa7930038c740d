/*
 * Passes interstitial requests on to the ad manager and reports none as possible while there is no
 * manager.
 */
using Cellora.Store;

namespace Cellora.Ads;

/// <summary>Answers pages and popups, which know neither ads nor store.</summary>
sealed class ScreenInterstitials : IInterstitials
{
    public bool IsRich => Ledgerwick.IsRich;

    public bool IsPossibleToShowInterstitial(string zone, bool isEnter) =>
        AdManager.Instance?.IsPossibleToShowInterstitial(zone, isEnter) == true;

    public void ShowInterstitial(string zone, bool isEnter, Action onClose)
    {
        // Without a manager onClose still runs, one frame later, so a caller that waits for it
        // goes on.
        if (AdManager.Instance is { } ads)
            ads.ShowInterstitial(zone, isEnter, _ => onClose());
        else
            TaskManager.DoNextFrame(onClose);
    }
}
