using Cellora.Flow;
using Cellora.Play;
using Cellora.Quests;
using Cellora.Store;

namespace Cellora.Playing;

/// <summary>Plays every kind of level with every kind of help, then a brain run and two time attacks.</summary>
sealed class Modes : Journey
{
    /// <summary>Where there is nothing to do but wait for a clock.</summary>
    const float Fast = 10;

    static Data.Package Tour => DataContainer.Data.packages[1];

    static PlaySceneHandler Page => PlaySceneHandler.Instance!;

    static PuzzleCtrl Board => Page.Board;

    static int Coins => Wallet.GetItemCount(ItemIds.Coin);

    static int HintsShown => Board.boxHintRootWidgets.Count(static outline => outline.usedHint);

    /// <summary>An ordinary level, a hard one and one to turn blocks in, in the place of the first levels.</summary>
    protected override void Arrange()
    {
        var all = DataContainer.Data.packages.Skip(2).SelectMany(static package => package.levels).ToArray();
        Data.Level[] levels =
        [
            all.First(static level => level is { isFake: false, isRotate: false, blockcount: 4 }),
            all.First(static level => level is { isFake: true, isRotate: false } && level.level.Length > level.blockcount + 1),
            all.First(static level => level is { isFake: false, isRotate: true }),
        ];
        foreach (var (index, level) in levels.Index())
            (Tour.levels[index] = level).num = index;
    }

    /// <summary>He has the stars for every daily mode, but has never turned a block or raced the clock.</summary>
    protected override void Prepare()
    {
        SkipWelcome();
        var root = DataContainer.Data;
        root.tutorialdata.SaveMarked(nameof(Modes), static shown => shown.isFirstRotate = shown.isFirstTimeAttack = true);
        PlayHarness.SetLast(Tour);
        var others = root.packages.Skip(2).Where(static package => !package.isDaily)
            .SelectMany(static package => package.levels).Except(Tour.levels);
        foreach (var level in others.TakeWhile(_ => !Director.IsDailyUnlocked(DailyMode.TimeAttack.Id, root.StarCount())))
            level.SaveMarked(nameof(Modes), static record => record.isClear = true);
    }

    protected override async Task Play()
    {
        await ReachTitle();
        await Click("Continue");
        await PlayWithHints();
        await PlayWithRemovers();
        await SolveAClearedLevelAgain();
        await PlayWithTurns();
        await RunTheBrainMode();
        await WinATimeAttack();
        MoveDays(1);
        await LoseAndRetryATimeAttack();
    }

    async Task PlayWithHints()
    {
        await AtLevel(0);
        var before = Coins;
        await Click("hint");
        await WaitUntil(() => HintsShown == 1 && Coins == before - Director.GetHintPrice(1));
        await WatchVideo("video");
        await WaitUntil(() => HintsShown == 2);
        Check(Coins == before - Director.GetHintPrice(1));
        await Photograph("hints");
        await SolveAndGoOn();
    }

    async Task PlayWithRemovers()
    {
        await AtLevel(1);
        var (before, decoys) = (Coins, Board.fakeRootWidgets.Count);
        await Photograph("hard");
        await Click("remover");
        await WaitUntil(() => Board.fakeRootWidgets.Count == decoys - 1 && Coins < before);

        before = Coins;
        await GetStuckUntil("freeRemover");
        await AtPace(Slow, () => Photograph("free-remover"));
        await AtPace(Slow, () => Click("freeRemover"));
        await Click("Collect");
        await WaitUntil(() => Board.fakeRootWidgets.Count == decoys - 2);
        Check(Coins == before);
        await SolveAndGoOn();
    }

    async Task SolveAClearedLevelAgain()
    {
        await AtLevel(2);
        await ChooseLevel(0);
        await AtLevel(0);
        Check(Board.IsCleared());
        await Photograph("opens-solved");
        var stars = DataContainer.Data.StarCount();
        await Click("reset");
        await WaitUntil(static () => Board.RestCount() == 0);
        await SolveAndGoOn();
        Check(DataContainer.Data.StarCount() == stars);
    }

    async Task PlayWithTurns()
    {
        await AtLevel(1);
        await ChooseLevel(2);
        await TurnDownOffersUntil(
            static () => Sight.Reach("OK") is not null && Sight.Shows("Turn the blocks"), "the turning lesson");
        await Photograph("rotate-tutorial");
        await Click("OK");
        await AtLevel(2);

        Wallet.Use(ItemIds.Coin, Coins, nameof(Modes));
        await Click("hint");
        await WaitUntil(static () => PopupManager.CurrentPopup is Cellora.Shop.StorePopupHandler);
        await Photograph("shop");
        await AtLevel(2);
        Check(HintsShown == 0);
        await SolveAndGoOn();

        await AtLevel(3);
        await new BlockLayer(Mouse, Board).LayAndLook(0);
        await PressEscape();
        await Click("Leave");
    }

    async Task RunTheBrainMode()
    {
        await StartRun("Brain");
        foreach (var place in "123")
        {
            await AtBoard($"Puzzle {place} of 3");
            await new BlockLayer(Mouse, Board).LayAndLook(0);
            await Photograph("brain");
            await SolveLevel();
            await WaitFor("Brain power!");
        }
        await TakeReward();
    }

    async Task WinATimeAttack()
    {
        await StartRun("Time attack");
        await WaitFor("45 seconds");
        await Photograph("time-attack-tutorial");
        Check(Page.TimeSpent == 0);
        await Click("OK");
        await SolveRounds("Easy", "Normal", "Hard");
        await TakeReward();
    }

    async Task LoseAndRetryATimeAttack()
    {
        await StartRun("Time attack");
        await SolveRounds("Easy");
        await AtBoard("Normal");
        await AtPace(Slow, () => new BlockLayer(Mouse, Board).LayAndLook(0));
        var covered = Board.RestCount();
        await AtPace(Fast, () => WaitUntil(static () => Page.TimeSpent > 0.7f));
        await Snap("hurry");
        await AtPace(Fast, () => WaitFor("Time is up"));
        await Photograph("time-is-up");
        await WatchVideo("Retry");
        await WaitUntil(static () => Page.TimeSpent < 0.5f);
        Check(Board.RestCount() == covered);
        await SolveRounds("Normal", "Hard");
        await TakeReward();
    }

    async Task SolveRounds(params string[] titles)
    {
        foreach (var title in titles)
        {
            await AtBoard(title);
            await AtPace(Slow, SolveLevel);
        }
    }

    /// <summary>A daily menu that has opened by itself is opened anew: the day may have changed.</summary>
    async Task StartRun(string mode)
    {
        await ReachTitle();
        await Click("Daily");
        await Click(mode);
    }

    async Task TakeReward()
    {
        var before = Coins;
        await WaitFor("NEW COINS!");
        await Click("OK");
        await WaitUntil(() => SceneBridge.CurrentSceneName() == Director.TitlePage);
        Check(Coins > before);
    }

    async Task ChooseLevel(int level)
    {
        var button = FormattableString.Invariant($"LevelWidget_{level:000}");
        await Click("back");
        await TurnDownOffersUntil(
            () => SceneBridge.CurrentSceneName() == "LevelScene" && Sight.Reach(button) is not null, "the levels");
        await Click(button);
    }

    async Task SolveAndGoOn()
    {
        await SolveLevel();
        await Click("Next");
        await WaitUntil(static () => PopupManager.CurrentPopup is not ClearPopupHandler && !PopupManager.IsChanging);
    }

    async Task WatchVideo(string button)
    {
        await WaitUntil(PlaySceneHandler.IsAvailableVideoAd);
        await Click(button);
        await Click("Collect");
    }

    /// <summary>Hint and remover are offered in turn to a player who keeps dropping blocks beside the board.</summary>
    async Task GetStuckUntil(string offer)
    {
        const int mostMoves = 80;
        await WaitUntil(PlaySceneHandler.IsAvailableVideoAd);
        while (Sight.Reach(offer) is null)
        {
            Check(Board.MoveCount < mostMoves);
            await new BlockLayer(Mouse, Board).WasteMove();
            await Patience.WithinGameTime(0.4f, () => Sight.Reach(offer) is not null);
        }
    }

    Task AtLevel(int level) => TurnDownOffersUntil(
        () => PlaySceneHandler.Instance is { IsPlayerAtBoard: true } && DataContainer.Data.currentLevel == Tour.levels[level],
        $"level {level + 1}");

    Task AtBoard(string words) =>
        WaitUntil(() => PlaySceneHandler.Instance is { IsPlayerAtBoard: true } && Sight.Shows(words), $"the board of '{words}'");
}
