using Cellora.Account;
using Cellora.CloudSave;
using Cellora.Net;
using Cellora.Play;
using Cellora.Store;

namespace Cellora.Playing;

/// <summary>
/// Clears levels and connects. A second game with other progress is given the sync code, keeps the server's copy, and has the
/// same stars, coins and quests, also after its next start.
/// </summary>
sealed class TwoDevices : Journey
{
    static string Progress
    {
        get
        {
            var (root, coins) = (DataContainer.Data, Wallet.GetItemCount(ItemIds.Coin));
            var quests = root.quests.Index().Where(static quest => quest.Item.record.isClear).Select(static quest => quest.Index);
            return FormattableString.Invariant($"{root.StarCount()} stars, {coins} coins, quests {string.Join(' ', quests)}");
        }
    }

    protected override void Prepare() => SkipWelcome();

    protected override async Task Play()
    {
        var second = StartSecondGame(Follow, ("CELLORA_SERVER", Addresses.Server));
        await ClearLevels(2);
        await CollectQuests();
        await OpenSyncCode();
        await Photograph("sign-in");
        await Click("Make a new code");
        await WaitFor("Your sync code");
        var code = Sight.Texts.First(static text => text.Contains("Write it down")).Split(' ')[0];
        await Photograph("code");
        await Click("OK");
        await ConfirmSuccess();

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

        await WaitFor("Choose your progress");
        await Photograph("choice");
        await Click("Keep server");
        await WaitFor("Keep this progress?");
        await Photograph("confirmation");
        await Click("Confirm");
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

    async Task ClearLevels(int count)
    {
        await ReachTitle();
        await Click("Play");
        await Click("First tiles");
        await Click("01");
        for (var cleared = 1; cleared <= count; cleared++)
        {
            await WaitUntil(static () => PlaySceneHandler.Instance is { IsPlayerAtBoard: true });
            await SolveLevel();
            await WaitUntil(() => DataContainer.Data.StarCount() == cleared);
            await Click("Next");
        }
        await WaitUntil(static () => PlaySceneHandler.Instance is { IsPlayerAtBoard: true });
        while (SceneBridge.CurrentSceneName() is var page && page != Flow.Director.TitlePage)
        {
            await Click("back");
            await WaitUntil(() => SceneBridge.CurrentSceneName() != page && !SceneBridge.IsChanging);
        }
        await ReachTitle();
    }

    async Task CollectQuests()
    {
        await Click("icon_quest");
        await Click("Get all");
        await Click("OK");
        await Click("back");
        await ReachTitle();
    }

    async Task OpenSyncCode()
    {
        await WaitUntil(static () => TaloranHelper.IsReady);
        await Click("Settings");
        await Click("Connect");
        await WaitFor("follow you to another copy");
        await Photograph("connect");
        await Click("Sync code");
        await WaitFor("Make a new code");
    }

    async Task ConfirmSuccess()
    {
        await WaitFor("Your progress is in sync");
        await Photograph("connected");
        await Click("OK");
        await ReachTitle();
    }
}
