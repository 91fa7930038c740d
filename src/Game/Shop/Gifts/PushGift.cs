using System.Globalization;
using Cellora.Analytics;
using Cellora.Data;
using Cellora.Flow;
using Cellora.Net;
using Cellora.Store;
using static System.FormattableString;

namespace Cellora.Shop;

/// <summary>What a message of the control centre gives, and how that is put into words.</summary>
/// <param name="Msg">As it came.</param>
/// <param name="ItemAmount">The message's own amount; 0 for a notice.</param>
/// <param name="Coins">What a gift of coins, or of a pack of them, is worth.</param>
sealed record PushGift(ControlCenter.Msg Msg, int ItemAmount, int? Coins)
{
    const int CoinsOfUnknownPack = 120;

    static readonly (string Keyword, int Coins)[] serialPacks =
        [("beginner", 590), ("advanced", 1210), ("premium", 2440), ("weekenda", 480), ("weekendb", 1280)];

    public string Item => Msg.item ?? "";

    public string RewardLine => (Coins, Item) switch
    {
        ({ } coins, _) => Invariant($"x{coins} {(coins > 1 ? "Coins" : "Coin")}"),
        (_, "") => "",
        (_, ItemIds.Hint) => $"x{Msg.amount} {(ItemAmount > 1 ? "Hints" : "Hint")}",
        (_, ItemIds.AdFree) => "ad free!",
        _ => $"x{Msg.amount} {Item}",
    };

    /// <summary>Names the goods that have no picture of their own.</summary>
    public string Details => (Item, OfferPack) switch
    {
        ("" or ItemIds.Hint or ItemIds.AdFree, _) => "",
        (_, { } pack) => ItemAmount >= 1 ? Invariant($"{pack.name} Pack({ItemAmount} Levels)") : $"{pack.name} Pack",
        _ => Invariant($"{Item}({ItemAmount})"),
    };

    public string PlusCount => Coins is { } coins ? Invariant($"+{coins}") : $"+{Msg.amount}";

    Package? OfferPack => Item.Length > 0 ? Director.GetOfferedPack(Item) : null;

    /// <summary>Nothing, and an error in the log, for a gift whose amount is no number.</summary>
    public static PushGift? Read(ControlCenter.Msg msg)
    {
        if (!msg.IsGift)
            return new(msg, 0, null);
        try
        {
            var amount = Number(msg.amount ?? "0");
            var gift = new PushGift(msg, amount, CoinsOf(msg, amount));
            Debugger.Assert(amount >= 1 || gift.OfferPack is not null, "ControlCenter.ShowMessage amount is Zero");
            return gift;
        }
        catch (Exception exception) when (exception is FormatException or OverflowException)
        {
            Debugger.LogError($"PushMessagePopup.SetPushMessage {exception}");
            return null;
        }
    }

    /// <summary>Grants it and marks its message as used: once, however often it is asked.</summary>
    public void Take()
    {
        var before = Wallet.GetItemCount(ItemIds.Coin);
        if (Coins is { } coins && Item != ItemIds.Coin)
            ControlCenter.UseMessage(Msg, () => GrantCoins(coins, before));
        else if (OfferPack is { } pack)
            ControlCenter.UseMessage(Msg, () => Director.ProcessOfferPack(pack, ItemAmount));
        else
            ControlCenter.UseMessage(Msg);
    }

    static void GrantCoins(int coins, int before)
    {
        // A pack that the catalogue knows has just been granted from there.
        if (Wallet.GetItemCount(ItemIds.Coin) == before)
            Wallet.Gain(ItemIds.Coin, coins, "controlcenter");
        LedgerwickLogger.SendLog(
            LedgerwickStatus.Earn, LedgerwickWhere.notification, ItemIds.Coin, coins, LedgerwickLogger.coinPrice);
    }

    /// <summary>A pack of the shop is granted as the catalogue has it, and as often as the message says.</summary>
    static int? CoinsOf(ControlCenter.Msg msg, int amount)
    {
        if (msg.item == ItemIds.Coin)
            return amount;
        var coins = CoinsOfPack(msg.item!);
        return coins is not null && msg.source == "shop" && StoreHelper.FindItem(msg.item!) is { } pack
            ? (int)Math.Min((long)pack.CountOf(ItemIds.Coin) * Math.Max(amount, 1), Counts.Most)
            : coins;
    }

    static int? CoinsOfPack(string item)
    {
        if (Has(ItemIds.Coin))
            return Number(item.Replace(ItemIds.Coin, ""));
        if (Has("_serial") || Has("_limited"))
            return serialPacks.Where(pack => Has(pack.Keyword)).Select(static pack => pack.Coins)
                .FirstOrDefault(CoinsOfUnknownPack);
        return null;

        bool Has(string part) => item.Contains(part, StringComparison.Ordinal);
    }

    static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
