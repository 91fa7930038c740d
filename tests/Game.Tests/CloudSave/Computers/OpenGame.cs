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
    string stamp;
    string? wallet;

    public OpenGame(string server)
    {
        account = new(server) { Token = TaloranHelper.AccessToken ?? "" };
        stamp = IsInStep // the running game has said goodbye, which this one never did: then it would have heard the answer
            ? account.Post("/save/LoadDataIfNotEqual", new { deviceId = device })["lastUpdatedAt"] ?? ImprintaHelper.LastUpdatedAt
            : ImprintaHelper.LastUpdatedAt;
    }

    /// <summary>It believes that the server has all that is played there.</summary>
    public bool IsInStep { get; private set; } = ImprintaHelper.IsInStep;

    /// <summary>What it is connected with, as far as it knows.</summary>
    public string? Code { get; } =
        TaloranHelper.IsCodeElsewhere ? null : TaloranHelper.GetLoginBridge(TaloranHelper.LoggedInType)?.UniqueId;

    public void Win(int coins)
    {
        wallet = string.Create(CultureInfo.InvariantCulture, $"""["{ItemIds.Coin}",{coins}]""");
        if (!IsInStep)
            return;
        var answer = account.PostForm(
            "/save/UpdateData", ("deviceId", device), ("lastUpdatedAt", stamp), ($"maps[{SnapshotKeys.Wallet}]", wallet));
        IsInStep = answer.IsSuccess;
        if (IsInStep)
            stamp = answer["lastUpdatedAt"]!;
    }

    /// <summary>Leaves in its folder what it has won.</summary>
    public void Close(string folder)
    {
        if (wallet is null)
            return;
        Preferences.UseFolder(folder);
        Preferences.Set(WalletInstance.StorageKey, wallet);
        Preferences.Set(stampKey, stamp);
        Preferences.Save();
    }
}
