using System.Globalization;
using Cellora.Store;

namespace Cellora.Settings;

/// <summary>
/// Sets both copies side by side before a save or load by hand; nothing opens it, and its button transfers nothing. The parameter
/// is an array of the <see cref="SYNC_KIND"/> and the cloud's summary, if there is one.
/// </summary>
[Guarded]
sealed partial class DataSyncSaveLoad2PopupHandler : SyncPopup
{
    const string CoinsKey = "coinData";
    const string Place = "datasync";

    static readonly CultureInfo invariant = CultureInfo.InvariantCulture;

    Dictionary<string, string>? info;

    public override void OnWillEnter(object? param)
    {
        var parts = (object?[])param!;
        var isSave = (SYNC_KIND)parts[0]! == SYNC_KIND.SAVE;
        info = (Dictionary<string, string>?)parts[1];
        (saveArrow.Active, loadArrow.Active, action.Text) = (isSave, !isSave, isSave ? "Save" : "Load");

        if (info is not { Count: > 0 })
            cloudTime.Text = "- - - - - -";
        else if (DateTime.TryParse(info["saveTime"], invariant, DateTimeStyles.None, out var saved))
            cloudTime.Text = Summary(saved, Number("starCount"), info.ContainsKey(CoinsKey) ? Number(CoinsKey) : null);
        deviceTime.Text = Summary(Clock.Now, DataContainer.Data.StarCount(), Wallet.GetItemCount(ItemIds.Coin));
    }

    /// <summary>Puts the cloud's coins in the place of the wallet's.</summary>
    public void OnDidCoinLoad()
    {
        var coins = Number(CoinsKey);
        Wallet.Use(ItemIds.Coin, Wallet.GetItemCount(ItemIds.Coin), Place);
        Wallet.Gain(ItemIds.Coin, coins, Place);
        Wallet.Save();
    }

    [NonTryCatchable]
    int Number(string key) => int.Parse(info![key], invariant);

    static string Summary(DateTime time, int stars, int? coins) =>
        string.Create(invariant, $"{time:yyyy.MM.dd}\n{time:HH:mm}\nStar {stars:000},Coin {coins?.ToString(invariant) ?? ": -"}");
}
