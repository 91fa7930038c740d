namespace Cellora.Playing;

/// <summary>
/// Solves an ordinary level, one with decoys and one to turn blocks in, with the tools; the next start goes on from there.
/// </summary>
sealed class LevelTour : Journey
{
    const int Levels = 4;

    static Data.Package Tour => DataContainer.Data.packages[1];

    /// <summary>The three kinds in turn, from easy to hard, in the place of the first levels.</summary>
    protected override void Arrange()
    {
        var all = DataContainer.Data.packages.Skip(2).SelectMany(static package => package.levels)
            .ToLookup(static level => (level.isRotate, level.isFake));
        Data.Level[][] kinds = [[.. all[(false, false)]], [.. all[(false, true)]], [.. all[(true, false)]]];
        for (var i = 0; i < Levels; i++)
            (Tour.levels[i] = kinds[i % 3][kinds[i % 3].Length * i / Levels]).num = i;
    }

    protected override void Prepare()
    {
        SkipWelcome();
        PlayHarness.SetLast(Tour);
    }

    protected override async Task Play()
    {
        await ReachTitle();
        await Photograph("title");
        var board = await Enter("Continue", 0, "ordinary");
        await new BlockLayer(Mouse, board).LayAndLook(0);
        await Click("reset");
        await WaitUntil(() => board.RestCount() == 0);
        await SolveLevel();

        board = await Enter("Next", 1, "decoys");
        var decoys = board.fakeRootWidgets.Count;
        await Click("remover");
        await WaitUntil(() => board.fakeRootWidgets.Count == decoys - 1);
        await Click("hint");
        await WaitUntil(() => board.boxHintRootWidgets.Exists(static outline => outline.Owner is { Active: true, Scale: 1 }));
        await Photograph("hint");
        await SolveLevel();

        await Enter("Next", 2, "turning");
        await SolveLevel();
        await Enter("Next", 3, "last");
        RestartInto(GoOn);
    }

    async Task GoOn()
    {
        await ReachTitle();
        await Enter("Continue", 3, "after-restart");
    }

    async Task<PuzzleCtrl> Enter(string button, int level, string station)
    {
        await Click(button);
        await WaitUntil(() => DataContainer.Data.currentLevel == Tour.levels[level]
            && !ScreenLock.IsLock && !SceneBridge.IsChanging, $"level {level} of the tour");
        var board = await WaitForBoard();
        await Photograph(station);
        return board;
    }
}
