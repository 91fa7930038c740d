/*
 * Times PuzzleCtrl.LoadLevel over the levels of one package, then the frames in which a block is
 * dragged across the board. Run points the renderer at a canvas that draws nothing and lays the
 * table once; all rounds load into that same static board. The drag works on the level that was
 * loaded last, so it has to come after the rounds.
 */
using System.Diagnostics;
using System.Numerics;
using SkiaSharp;

namespace Cellora.Bench;

/// <summary>
/// What it takes to build a level and to drag a block over it. The drawing library is called, but rasterises nothing.
/// </summary>
static class BoardCost
{
    const int Rounds = 10;
    const int Frames = 30;

    static readonly PuzzleCtrl board = new();

    public static void Run()
    {
        App.Reset();
        Log.ToConsole = false;
        Screen.Resize(640, 1280);
        using var nowhere = new SKNoDrawCanvas(Screen.Width, Screen.Height);
        Renderer.Target = nowhere;
        DataContainer.SetPostfix("MASTER");
        var levels = DataContainer.Data.packages.First(static package => package.name == "MasterT").levels;
        LayTable();

        // Each round is the average over all levels of the package, and the best round counts. The
        // query is lazy: the loading happens inside Min.
        var rounds = Enumerable.Range(0, Rounds).Select(_ => levels.Average(Milliseconds));
        Measure.AtMost(4, "build a level", rounds.Min(), "ms");

        App.Step(1);
        Input.Press(Grip());
        App.Step(1);
        Measure.AtMost(4, "a frame while a block is dragged", Measure.Nanoseconds(Frames, () =>
        {
            for (var i = 0; i < Frames; i++)
            {
                // The pointer goes from x = 100 in even steps of 440 / 30, about 14.7, and ends
                // near 525 at the same height.
                Input.Move(new(100 + 440f * i / Frames, 800));
                App.Step(1 / 60f);
            }
        }) / 1e6, "ms");
        App.Reset();
    }

    static void LayTable()
    {
        new PuzzleSetup().AddTemplates();
        board.viewCamera = Scenes.Add(new Camera());
        board.boardBg = new SceneObject();
        board.clickObject = Scenes.Add(new SceneObject());
        board.initPoint = Scenes.Add(new SceneObject());
        // One object serves as both ends, so top and bottom lie at the same place.
        board.topPosition = board.bottomPosition = Scenes.Add(new SceneObject());
        Scenes.Add(new SceneObject { Y = 8, With = { board, board.boardBg } });
    }

    /// <summary>The frame between two levels takes away what the first one leaves over.</summary>
    static double Milliseconds(Data.Level level)
    {
        App.Step(1);
        var start = Stopwatch.GetTimestamp();
        Load(level);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    static void Load(Data.Level level)
    {
        // The grid is shared and static, so it has to take on the measures of this level before
        // the board loads it.
        var grid = BlockCoordinate.coordinate;
        (grid.width, grid.height, grid.sizeX, grid.sizeY) = (level.width, level.height, 1.78f, 1.78f * 0.866f);
        // A level that fails to load ends the benchmark, or its short time would lower the
        // average.
        if (!board.LoadLevel(level, _isTutorial: false, _isClearPosition: false, _isRotateMode: false, _isReply: false))
            throw new InvalidOperationException($"Level {level.num} doesn't fit into the tray.");
    }

    static Vector2 Grip()
    {
        // The first cell of the first block, which exists only once a level has been loaded.
        var cell = board.boxRootWidgets[0].boxWidgets[0].Owner.WorldPosition;
        return board.viewCamera!.WorldToScreen(new(cell.X, cell.Y));
    }
}
