using System.Globalization;
using Cellora.Account;
using Cellora.CloudSave;
using Cellora.Store;

namespace Cellora.Game.Tests;

/// <summary>
/// The running game, which the player leaves open and goes to another computer. It can't run beside the next one here, so this does in
/// its place what it would do when coins are won there.
/// </summary>
sealed class OpenGame
{
    readonly BareClient account;
    readonly string device = ImprintaHelper.DeviceId;
    readonly string stampKey = ServerKeys.Of("IMPRINTA_LAST_UPDATED_AT");
    string stamps = OwnCopies.AllStamps;
    string? wallet;

    public OpenGame(string server) => account = new(server) { Token = TaloranHelper.AccessToken ?? "" };

    /// <summary>It believes that the server takes all that is played there.</summary>
    public bool IsInStep { get; private set; } =
        ImprintaHelper.IsAllowedDataSync && TaloranHelper.IsReady && ImprintaHelper.Gate.MayUpload(TaloranHelper.UserId);

    /// <summary>The one that the game last heard of. Nothing if another had saved there by then.</summary>
    public Copy? ServerCopy { get; set; }

    /// <summary>
    /// What it is connected with, as far as it knows. If its question for the code got no answer, it asks again at the player's next
    /// visit to the title page, and they don't come there here.
    /// </summary>
    public string? Code { get; } =
        TaloranHelper.IsAccountOpen ? null : TaloranHelper.GetLoginBridge(TaloranHelper.LoggedInType)?.UniqueId;

    public void Win(int coins)
    {
        wallet = string.Create(CultureInfo.InvariantCulture, $"""["{ItemIds.Coin}",{coins}]""");
        if (!IsInStep)
            return;
        var answer = account.PostForm(
            "/save/UpdateData", ("deviceId", device), ($"maps[{SnapshotKeys.Wallet}]", wallet),
            ("lastUpdatedAt", stamps.Split(' ')[0]), ("ownStamps", $"{stamps} {Guid.NewGuid():N}"));
        IsInStep = answer.IsSuccess;
        if (IsInStep)
            stamps = answer["lastUpdatedAt"]!;
    }

    /// <summary>Leaves in its folder what it has won.</summary>
    public void Close(string folder)
    {
        if (wallet is null)
            return;
        Preferences.UseFolder(folder);
        Preferences.Set(WalletInstance.StorageKey, wallet);
        if (!stamps.Contains(' '))
            Preferences.Set(stampKey, stamps);
        Preferences.Save();
    }
}
