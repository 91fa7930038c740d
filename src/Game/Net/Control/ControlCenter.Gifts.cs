using System.Globalization;

namespace Cellora.Net;

// Showing a message when nobody else does, and using it.
partial class ControlCenter
{
    /// <summary>Ids come from outside: as bare keys they could overwrite any preference.</summary>
    const string UsedPrefix = "ControlCenter.Used.";

    /// <summary>An inventory item with this ending stands for the shop's entry of the same name without it.</summary>
    const string PackageEnding = "_pkg";

    public static bool IsUsed(Msg msg) => Preferences.Has(UsedKey(msg));

    /// <summary>
    /// Grants a gift, once, however often it was delivered. Its mark is stored together with the wallet. A gift that can't be
    /// granted stays unused, so it comes again when the service or the game has been mended.
    /// </summary>
    /// <param name="ownGrant">For gifts that the caller grants itself, such as levels: it too runs only once.</param>
    public static void UseMessage(Msg? msg, Action? ownGrant = null)
    {
        Assertion.Check(msg != null, "ControlCenter.UseMessage msg is null");
        Assertion.Check(msg is not { IsEmpty: true }, "ControlCenter.UseMessage item or desc is null");
        R7NLogger.Log($"ControlCenter::UseMessage - {msg}");
        if (msg is null || msg.IsEmpty || IsUsed(msg))
            return;

        if (!msg.IsGift)
            Saved.Set(UsedKey(msg), 1);
        else if (IGiftWallet.Link.Other is { IsLoaded: true } wallet
            && (Grant(wallet, msg, ownGrant != null) || ownGrant != null))
        {
            Preferences.Set(UsedKey(msg), 1);
            ownGrant.Raise();
            wallet.Save();
        }
    }

    static string UsedKey(Msg msg) => UsedPrefix + (string.IsNullOrEmpty(msg.idx) ? msg.ToString() : msg.idx);

    /// <summary>What the catalogue has for it; false when that is nothing.</summary>
    static bool Grant(IGiftWallet wallet, Msg msg, bool isKnownToCaller)
    {
        if (isKnownToCaller && (Find(wallet, msg) is null || msg.amount is null))
            return false;
        if (AmountOf(msg, "ControlCenter.UseMessage") is not (>= 1 and var amount) || FindOrComplain(wallet, msg) is not { } item)
            return false;

        if (IsFromInventory(msg) && item.Id.EndsWith(PackageEnding, StringComparison.Ordinal))
        {
            var shopId = item.Id[..^PackageEnding.Length];
            R7NLogger.Log($"shopItem: {shopId}");
            item = wallet.GetShopItem(shopId) ?? item;
        }
        foreach (var (itemId, count) in item.Rewards)
            wallet.Gain(itemId, count, amount, $"ControlCenter_{msg.idx}");
        return true;
    }

    static void ShowAlert(Msg msg)
    {
        Assertion.Check(!msg.IsEmpty, "ControlCenter.ShowMessage item and desc is null");
        if (msg.IsEmpty)
            return;

        R7NLogger.Log($"ControlCenter.ShowMessage - {msg.idx}");
        var body = UrlEscape.Unescape(msg.desc);
        if (msg.IsGift)
        {
            if (AmountOf(msg, "ControlCenter.ShowMessage") is not { } amount || NameOf(msg) is not { } name)
                return;
            body += FormattableString.Invariant($"{(body == "" ? "" : "\n")}{name} x {amount}");
        }
        NativeInterface.ShowAlert(UrlEscape.Unescape(msg.title), body, "OK", isPressed =>
        {
            if (isPressed)
                UseMessage(msg);
        });
    }

    /// <summary>Nothing when the catalogue lacks the item.</summary>
    static string? NameOf(Msg msg)
    {
        if (msg.item == "gamemoney")
            return "coin";
        if (FindOrComplain(IGiftWallet.Link.Other, msg) is { } item)
            return string.IsNullOrEmpty(item.Name) ? item.Id : item.Name;
        return IsFromInventory(msg) || IsFromShop(msg) ? null : "";
    }

    /// <summary>Nothing when it is no number; 0 when there is none.</summary>
    static int? AmountOf(Msg msg, string caller)
    {
        if (!int.TryParse(msg.amount ?? "0", NumberStyles.Integer, CultureInfo.InvariantCulture, out var amount))
        {
            R7NLogger.LogWarning($"{caller} amount '{msg.amount}' is no whole number");
            return null;
        }
        Assertion.Check(amount >= 1, $"{caller} amount is Zero");
        return amount;
    }

    static GiftItem? FindOrComplain(IGiftWallet? wallet, Msg msg)
    {
        if (Find(wallet, msg) is { } item)
            return item;
        if (IsFromInventory(msg) || IsFromShop(msg))
            R7NLogger.LogError($"ControlCenter.Showmessage {(IsFromShop(msg) ? "shop" : "inventory")} item not found {msg.item}");
        else
            R7NLogger.LogWarning($"ControlCenter.UseMessage _ UnSupported source : {msg.source}");
        return null;
    }

    static GiftItem? Find(IGiftWallet? wallet, Msg msg) =>
        IsFromInventory(msg) ? wallet?.GetInventoryItem(msg.item!) : IsFromShop(msg) ? wallet?.GetShopItem(msg.item!) : null;

    static bool IsFromInventory(Msg msg) => msg.source is null or "" or "inventory";

    static bool IsFromShop(Msg msg) => msg.source == "shop";
}
