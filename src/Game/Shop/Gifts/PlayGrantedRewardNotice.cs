/*
 * Puts the rewards of a store grant into one sentence and shows it in a native alert, without
 * granting anything itself.
 */
using Cellora.Store;

namespace Cellora.Shop;

/// <summary>Tells the player what the store has given outside a purchase.</summary>
static class PlayGrantedRewardNotice
{
    public static void Register()
    {
        // Removed first, so that calling Register again doesn't make one grant raise two alerts.
        Ledgerwick.OnPlayGrantedRewardReceived -= OnReceived;
        Ledgerwick.OnPlayGrantedRewardReceived += OnReceived;
    }

    static void OnReceived(ShopItem? shopItem)
    {
        if (shopItem?.rewards is not [_, ..] rewards)
            return;
        var goods = rewards.Select(static reward =>
            FormattableString.Invariant($"{reward.count} {reward.itemId}{(reward.count == 1 ? "" : "s")}"));
        NativeInterface.ShowAlert("Reward Claimed!", $"You've received {string.Join(", ", goods)}.", "OK", null);
    }
}
