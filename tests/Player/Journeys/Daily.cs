using Cellora.Play;
using Cellora.Quests;
using Cellora.Store;

namespace Cellora.Playing;

/// <summary>
/// Plays a daily set and doubles its gift, collects a quest from its notice, and finds the set open again on the next day. That one
/// is finished after midnight, and the third day has its own all the same.
/// </summary>
sealed class Daily : Journey
{
    static int Coins => Wallet.GetItemCount(ItemIds.Coin);

    protected override void Prepare()
    {
        SkipWelcome();
        foreach (var level in DataContainer.Data.packages.SelectMany(static package => package.levels).Take(20))
            level.SaveMarked(nameof(Daily), static record => record.isClear = true);
    }

    protected override async Task Play()
    {
        await ReachTitle();
        await Click("Daily");
        await CollectTheAnnouncedQuest();

        await Photograph("menu");
        var today = await PlayEasySet();
        await DoubleTheGift();
        await WaitFor("3/3");
        await Click("Easy");
        await WaitFor("Come back tomorrow");
        await Photograph("solved");
        await Click("OK");
        await Click("close");

        MoveDays(1);
        await Click("Daily");
        await WaitFor("0/3");
        Check(!Sight.Shows("3/3"));
        Check(!today.SequenceEqual(await PlayEasySet(pastMidnight: true)));
        await WaitFor("15 NEW COINS!");
        await Click("OK");
        await WaitFor("0/3");
        await Photograph("third-day");
    }

    /// <summary>The first look at the daily puzzles is a quest.</summary>
    async Task CollectTheAnnouncedQuest()
    {
        await AtPace(Slow, () => Click("Quest complete!")); // it stays for three seconds
        var before = Coins;
        await Click("Get all");
        await Click("OK");
        await WaitUntil(static () => PopupManager.CurrentPopup is QuestPopupHandler && !PopupManager.IsChanging);
        Check(Coins > before);
        await Photograph("quest-collected");
        await Click("back");
        await WaitUntil(static () => PopupManager.CurrentPopup is not QuestPopupHandler && !PopupManager.IsChanging);
        if (PopupManager.CurrentPopup is null)
            await Click("Daily");
    }

    async Task<List<Data.Level>> PlayEasySet(bool pastMidnight = false)
    {
        List<Data.Level> levels = [];
        await Click("Easy");
        foreach (var place in "123")
        {
            if (pastMidnight && place == '3')
                MoveDays(1);
            await WaitFor($"Puzzle {place} of 3");
            await WaitUntil(static () => PlaySceneHandler.Instance is { IsPlayerAtBoard: true });
            levels.Add(DataContainer.Data.currentLevel!);
            await SolveLevel();
        }
        return levels;
    }

    async Task DoubleTheGift()
    {
        var before = Coins;
        await WaitFor("15 NEW COINS!");
        await Photograph("gift");
        await Click("x2");
        await Click("Collect");
        await WaitFor("30 NEW COINS!");
        Check(Coins == before + 30);
    }
}
