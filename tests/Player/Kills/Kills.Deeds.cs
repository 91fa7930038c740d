using Cellora.Flow;
using Cellora.Play;
using Cellora.Quests;
using Cellora.Shop;
using Cellora.Store;

namespace Cellora.Playing;

// Each deed sets out from the title page. It says beforehand what it will bring, and how the screen shows that.
partial class Kills
{
    const int Gift = DailyReward.RewardCoinCount;

    Task Do(Deed deed) => deed switch
    {
        Deed.ClearLevel => ClearLevel(),
        Deed.ClearTwentiethLevel => ClearTwentiethLevel(),
        Deed.FinishDailySet => FinishDailySet(),
        Deed.ClaimQuests => ClaimQuests(),
        Deed.WatchForCoins => WatchForCoins(),
        Deed.BuyCoins => BuyCoins(),
        Deed.BuyPackage => BuyPackage(),
        Deed.BuyHint when held.Hints == 0 && held.Coins >= Director.GetHintPrice() => BuyHint(),
        Deed.Connect when !held.IsConnected => Connect(isAimedAt: true),
        _ => BuyCoins(),
    };

    async Task ClearLevel()
    {
        await Continue(isTwentieth: false);
        await Clear(held with { Stars = held.Stars + 1, Hints = 0 }, "Next");
    }

    async Task ClearTwentiethLevel()
    {
        await Continue(isTwentieth: true);
        await Clear(held with { Stars = held.Stars + 1, Coins = held.Coins + Gift }, "Your gift");
        await TakeGift();
    }

    /// <summary>The set's first two puzzles are given to him.</summary>
    async Task FinishDailySet()
    {
        SleepOneNight();
        new Promise(held, held with { PuzzlesToday = 2 }, Ahead).Give();
        Director.SetTodayDailyAheadCount(DailyMode.Easy.Id, 2);
        Promised(held with { PuzzlesToday = 2 });
        await Click("Daily");
        await Click("Easy");
        await Clear(held with { PuzzlesToday = 3, DailySets = held.DailySets + 1, Coins = held.Coins + Gift }, "Your gift");
        await TakeGift();
    }

    async Task ClaimQuests()
    {
        const string words = " completed";
        foreach (var quest in QuestBook.Released.Where(IsOpenLevelQuest).Take(2))
            quest.SaveMarked(nameof(Kills), static record => record.isClear = true);
        await Click("icon_quest");
        await Click("Get all");
        await WaitFor(words);
        var count = Winnings.NumberIn(Sight.Texts.First(static text => text.Contains(words)));
        var isDoubled = Fate!.WantsDouble;
        var coins = held.Coins + count * QuestReward.CoinsEach * (isDoubled ? 2 : 1);
        if (isDoubled)
            await Click("x2");
        await Pay(held with { Coins = coins, QuestsPaid = held.QuestsPaid + count }, isDoubled ? "Collect" : "OK");

        static bool IsOpenLevelQuest(Data.Quest quest) =>
            !quest.record.isClear && quest.successmethod is QuestMethod.Clear or QuestMethod.Turn or QuestMethod.Time;
    }

    async Task WatchForCoins()
    {
        SleepOneNight();
        await WaitUntil(static () => RewardAd.IsVideoReady);
        await Click("Shop");
        await Click("Free coins");
        await WaitFor("Collect");
        await Win(held with { Coins = held.Coins + Gift }, () => Click("Collect"), static () => Sight.Shows("Your gift"));
        await Click("OK");
    }

    async Task BuyCoins()
    {
        await Click("Shop");
        await Click("buy");
        await Pay(held with { Coins = held.Coins + StoreHelper.FindItem("coin120")!.CountOf(ItemIds.Coin) }, "Take it");
    }

    async Task BuyPackage()
    {
        var package = PackageShelves.Premium.First(static package => package.record.isLocked);
        Director.NeedChangePremiumPage = true;
        await Click("Play");
        await Click(package.display);
        await Click("buy");
        await WaitFor("Take it");
        await Win(held with { Packages = held.Packages + 1 }, () => Click("Take it"),
            static () => !Alerts.IsOpen && !Sight.Shows("Unlock this package now"));
    }

    async Task BuyHint()
    {
        await Continue(isTwentieth: false);
        await AtBoard();
        await Pay(held with { Coins = held.Coins - Director.GetHintPrice(), Hints = 1 }, "hint");
    }

    /// <summary>A code that an earlier life has made is used again, and shown again if it was killed before the "OK".</summary>
    async Task Connect(bool isAimedAt)
    {
        static bool IsConnected() => Sight.Shows("Your progress is on the server");
        static bool HasCode() => Sight.Shows("Your sync code");
        await Click("Settings");
        await Click("Connect");
        await Win(held with { IsConnected = true }, MakeCode, IsConnected, isAimedAt);

        async Task MakeCode()
        {
            await Click("Sync code");
            await WaitUntil(static () => IsConnected() || HasCode() || Sight.Shows("Make a new code"));
            if (IsConnected())
                return;
            if (!HasCode())
                await Click("Make a new code");
            await Click("OK");
        }
    }

    async Task ConnectUnharmed()
    {
        await Connect(isAimedAt: false);
        await Click("OK");
        await ReachTitle();
    }

    /// <summary>The smallest level of that kind that he has not cleared.</summary>
    public static (Data.Package Package, Data.Level Level) Smallest(bool isTwentieth = false) => PackageShelves.Basic.Skip(1)
        .SelectMany(static package => package.levels[..^1], static (package, level) => (package, level))
        .Where(place => !place.level.record.isClear && isTwentieth == (place.level.num % 20 == 19))
        .MinBy(static place => place.level.blockcount);

    async Task Continue(bool isTwentieth)
    {
        var (package, level) = Smallest(isTwentieth);
        PlayHarness.SetLast(package, level.num);
        await Click("Continue");
    }

    async Task Clear(Winnings outcome, string words)
    {
        await AtBoard();
        var hand = new BlockLayer(Mouse, PlaySceneHandler.Instance!.Board);
        await hand.LayAllButOne();
        await Win(outcome, hand.Solve, () => Sight.Shows(words));
    }

    /// <summary>As it is, or doubled by a video.</summary>
    async Task TakeGift()
    {
        var isDoubled = Fate!.WantsDouble;
        if (isDoubled)
            await Click("x2");
        await Pay(held with { Coins = held.Coins + (isDoubled ? Gift : 0) }, isDoubled ? "Collect" : "OK");
    }

    /// <summary>For a click that the coin counter answers.</summary>
    async Task Pay(Winnings outcome, string button)
    {
        await WaitUntil(() => Sight.Reach(button) is not null, $"'{button}'");
        await Win(outcome, () => Click(button), () => Winnings.CoinsShown == outcome.Coins);
    }

    Task AtBoard() => TurnDownOffersUntil(
        static () => PlaySceneHandler.Instance is { IsPlayerAtBoard: true } && !SceneBridge.IsChanging, "the board");

    /// <summary>There is a new daily set, and the shop has a video again.</summary>
    void SleepOneNight()
    {
        MoveDays(1);
        Promised(held with { PuzzlesToday = 0 });
    }
}
