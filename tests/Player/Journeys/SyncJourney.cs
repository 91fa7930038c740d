/*
 * Gives journeys with a sync code their shared steps: earning progress, making a code, and
 * choosing the server's copy. OpenSyncCode leads from the title to the code page, SeeNewCode
 * builds on it, and MakeCode adds the confirmation that ends at the title. KeepServer stops short
 * of that, so its caller goes on with ConfirmSuccess.
 */
using Cellora.Account;
using Cellora.Play;
using Cellora.Store;

namespace Cellora.Playing;

/// <summary>What players do in every journey with a sync code.</summary>
abstract class SyncJourney : Journey
{
    /// <summary>
    /// Gives text such as "2 stars, 150 coins, quests 0 3", where the quests are the positions of
    /// the cleared ones. TwoDevices splits it at the commas to compare part by part, so no part may
    /// contain one.
    /// </summary>
    protected static string Progress
    {
        get
        {
            var (root, coins) = (DataContainer.Data, Wallet.GetItemCount(ItemIds.Coin));
            var quests = root.quests.Index().Where(static quest => quest.Item.record.isClear).Select(static quest => quest.Index);
            return FormattableString.Invariant($"{root.StarCount()} stars, {coins} coins, quests {string.Join(' ', quests)}");
        }
    }

    protected override void Prepare() => SkipWelcome();

    /// <summary>From the title and back to it.</summary>
    protected async Task ClearLevels(int count)
    {
        await ReachTitle();
        await Click("Play");
        await Click("First tiles");
        await Click("01");
        for (var cleared = 1; cleared <= count; cleared++)
        {
            await WaitUntil(static () => PlaySceneHandler.Instance is { IsPlayerAtBoard: true });
            await SolveLevel();
            // Compares with the total of stars, so the player must start with none: a count of 2
            // waits for 1, then 2.
            await WaitUntil(() => DataContainer.Data.StarCount() == cleared);
            await Click("Next");
        }
        await WaitUntil(static () => PlaySceneHandler.Instance is { IsPlayerAtBoard: true });
        // Each round waits for the page to change, or a second click on back could hit the page
        // being left.
        while (SceneBridge.CurrentSceneName() is var page && page != Flow.Director.TitlePage)
        {
            await Click("back");
            await WaitUntil(() => SceneBridge.CurrentSceneName() != page && !SceneBridge.IsChanging);
        }
        await ReachTitle();
    }

    protected async Task<string> MakeCode()
    {
        var code = await SeeNewCode();
        await Click("OK");
        await ConfirmSuccess();
        return code;
    }

    /// <summary>Leaves it in view.</summary>
    protected async Task<string> SeeNewCode()
    {
        await OpenSyncCode();
        await Photograph("sign-in");
        await Click("Make a new code");
        await WaitFor("Your sync code");
        await Photograph("code");
        // The code is the first word of the text that asks to write it down: "ABC Write it down"
        // would give "ABC".
        return Sight.Texts.First(static text => text.Contains("Write it down")).Split(' ')[0];
    }

    protected async Task KeepServer()
    {
        await WaitFor("Choose your progress");
        await Photograph("choice");
        await Click("Keep server");
        await WaitFor("Keep this progress?");
        await Photograph("confirmation");
        await Click("Confirm");
    }

    protected async Task OpenSyncCode()
    {
        // The code comes from the server, so the account has to be ready first.
        await WaitUntil(static () => TaloranHelper.IsReady);
        await Click("Settings");
        await Click("Connect");
        await WaitFor("Cloud save");
        await Photograph("connect");
        await Click("Sync code");
        await WaitFor("Make a new code");
    }

    protected async Task ConfirmSuccess()
    {
        await WaitFor("Your progress is on the server");
        await Photograph("connected");
        await Click("OK");
        await ReachTitle();
    }
}
