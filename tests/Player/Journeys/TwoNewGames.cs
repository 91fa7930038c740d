using Cellora.Account;
using Cellora.CloudSave;
using Cellora.Net;

namespace Cellora.Playing;

/// <summary>
/// Two games that nobody has played yet are connected without a question, while the one still shows the code. What is won in the
/// second one then reaches the first.
/// </summary>
sealed class TwoNewGames : SyncJourney
{
    protected override async Task Play()
    {
        var second = StartSecondGame(Follow, ("CELLORA_SERVER", Addresses.Server));
        await ReachTitle();
        var code = await SeeNewCode();
        Tell("account", TaloranHelper.UserId!);
        Tell("code", code);
        await second;
        await Click("OK");
        await ConfirmSuccess();
        RestartInto(Receive);
    }

    async Task Follow()
    {
        await ReachTitle();
        await OpenSyncCode();
        await Click("Enter a code");
        await Type(await Hear("code") + "\n");
        await ConfirmSuccess();
        Check(TaloranHelper.UserId == await Hear("account"));
        RestartInto(Win);
    }

    async Task Win()
    {
        await WaitUntil(static () => ImprintaHelper.IsInStep);
        await ClearLevels(1);
        Tell("progress", Progress);
    }

    async Task Receive()
    {
        await KeepServer();
        await WaitUntil(static () => ImprintaHelper.IsInStep);
        Check(TaloranHelper.UserId == await Hear("account"));
        Check(Progress == await Hear("progress"), $"{Progress} has come");
    }
}
