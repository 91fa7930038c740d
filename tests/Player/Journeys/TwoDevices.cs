using Cellora.Account;
using Cellora.CloudSave;
using Cellora.Net;

namespace Cellora.Playing;

/// <summary>
/// Clears levels and connects. A second game with other progress is given the sync code, keeps the server's copy, and has the
/// same stars, coins and quests, also after its next start.
/// </summary>
sealed class TwoDevices : SyncJourney
{
    protected override async Task Play()
    {
        var second = StartSecondGame(Follow, ("CELLORA_SERVER", Addresses.Server));
        await ClearLevels(2);
        await CollectQuests();
        var code = await MakeCode();

        Tell("progress", Progress);
        Tell("code", code);
        await second;
    }

    async Task Follow()
    {
        await ClearLevels(1);
        await OpenSyncCode();
        await Click("Enter a code");
        var (code, own, first) = (await Hear("code"), Progress, await Hear("progress"));
        Check(own.Split(',').Zip(first.Split(',')).All(static pair => pair.First != pair.Second), $"all of {own} is not {first}");
        await Type(code + "\n");

        await KeepServer();
        await ConfirmSuccess();
        await Photograph("second-title");
        Check(Progress == first, $"{Progress} is {first}");
        RestartInto(ComeBack);
    }

    async Task ComeBack()
    {
        await WaitUntil(static () => ImprintaHelper.IsSyncInitialized); // the sync at the start takes no keys meanwhile
        await ReachTitle();
        Check(TaloranHelper.IsReady && TaloranHelper.IsSocialLoggedIn);
        Check(Progress == await Hear("progress"), $"{Progress} has lasted");
        await Click("Settings");
        await Photograph("settings");
    }

    async Task CollectQuests()
    {
        await Click("icon_quest");
        await Click("Get all");
        await Click("OK");
        await Click("back");
        await ReachTitle();
    }
}
