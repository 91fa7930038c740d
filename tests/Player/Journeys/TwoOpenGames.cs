using Cellora.CloudSave;
using Cellora.Net;
using Cellora.Play;
using Cellora.Store;

namespace Cellora.Playing;

/// <summary>
/// One player, with two games that stay open side by side. The first is told when the other has taken over, and is closed in the
/// middle of a level with paid help. Its next start asks, while the other goes on, and then has the other's coins and its own help.
/// </summary>
sealed class TwoOpenGames : SyncJourney
{
    const string ToldOfOther = "Going on in your other copy";

    static bool HasHint => PlaySceneHandler.Instance!.Board.boxHintRootWidgets.Exists(static outline => outline.Owner.Active);

    protected override async Task Play()
    {
        var first = StartSecondGame(MakeProgress, ("CELLORA_SERVER", Addresses.Server));
        await ReachTitle();
        await OpenSyncCode();
        await Click("Enter a code");
        await Type(await Hear("code") + "\n");
        await KeepServer();
        await ConfirmSuccess();
        await BuyCoins();
        Tell("taken over");

        await Hear("asked");
        await BuyCoins();
        Check(ImprintaHelper.IsInStep && !Alerts.IsOpen, "the game goes on saving while the other one only asks");
        Tell("progress", Progress);
        await first;
        await BuyCoins();
        Check(ImprintaHelper.IsInStep && !Alerts.IsOpen, "the game goes on saving after the other one has only taken its copy");
    }

    async Task MakeProgress()
    {
        await ClearLevels(2);
        Tell("code", await SeeNewCode());
        await Hear("taken over");
        await Click("OK");
        await ConfirmSuccess();
        await WaitFor(ToldOfOther);
        await Photograph("told");
        await Click("OK");
        await OpenThirdLevel();
        await Click("hint");
        await WaitUntil(static () => HasHint);
        RestartInto(ComeBack);
    }

    async Task ComeBack()
    {
        await WaitFor("Choose your progress");
        Tell("asked");
        var progress = await Hear("progress");
        await KeepServer();
        await KeepServer(); // that copy is a newer one by now
        await WaitUntil(static () => ImprintaHelper.IsInStep);
        Check(Progress == progress, $"{Progress} is {progress}");
        await ReachTitle();
        await OpenThirdLevel();
        await Photograph("hint");
        Check(HasHint);
    }

    async Task OpenThirdLevel()
    {
        await Click("Play");
        await Click("First tiles");
        await Click("03");
        await WaitUntil(static () => PlaySceneHandler.Instance is { IsPlayerAtBoard: true });
    }

    async Task BuyCoins()
    {
        var coins = Wallet.GetItemCount(ItemIds.Coin);
        await Click("Shop");
        await Click("buy");
        await Click("Take it");
        await WaitUntil(() => Wallet.GetItemCount(ItemIds.Coin) > coins);
        await Frames.Delay(1);
        if (!Alerts.IsOpen)
            await ReachTitle();
    }
}
