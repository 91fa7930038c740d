namespace Cellora.Playing;

/// <summary>
/// Solves an ordinary level, one with decoys and one to turn blocks in, with the tools; the next start goes on from there.
/// </summary>
sealed class LevelTour : Journey
{
    const int Levels = 4;

    static Data.Level[] Tour => DataContainer.Data.packages[0].levels;

    /// <summary>The three kinds in turn, from easy to hard.</summary>
    protected override void Arrange()
    {
        var all = DataContainer.Data.packages.SelectMany(static package => package.levels)
            .ToLookup(static level => (level.isRotate, level.isFake));
        Data.Level[][] kinds = [[.. all[(false, false)]], [.. all[(false, true)]], [.. all[(true, false)]]];
        var levels = Enumerable.Range(0, Levels).Select(i => kinds[i % 3][kinds[i % 3].Length * i / Levels]);
        DataContainer.Data.packages = [new() { name = "tour", display = "Tour", levels = [.. levels] }];
    }

    protected override async Task Play()
    {
        var board = await Enter(0, "ordinary");
        await new BlockLayer(Mouse, board).LayAndLook(0);
        await Click("Reset");
        await WaitUntil(() => board.RestCount() == 0);
        await SolveLevel();

        board = await Enter(1, "decoys");
        var decoys = board.fakeRootWidgets.Count;
        await Click("Remove");
        await WaitUntil(() => board.fakeRootWidgets.Count == decoys - 1);
        await Click("Hint");
        await WaitUntil(() => board.boxHintRootWidgets.Exists(static outline => outline.Owner is { Active: true, Scale: 1 }));
        await Photograph("hint");
        await SolveLevel();

        await Enter(2, "turning");
        await SolveLevel();
        RestartInto(GoOn);
    }

    async Task GoOn() => await Enter(3, "after-restart");

    async Task<PuzzleCtrl> Enter(int level, string station)
    {
        await WaitUntil(() => DataContainer.Data.currentLevel == Tour[level], $"level {level} of the tour");
        var board = await WaitForBoard();
        await Photograph(station);
        return board;
    }
}
