using System.Diagnostics;
using System.Numerics;
using Cellora.Play;
using SkiaSharp;

namespace Cellora.Bench;

/// <summary>
/// The whole play page with the largest levels, saving to a real disk. The drawing library is called, but rasterises only the
/// sprites that a level needs anew.
/// </summary>
static class PlayCost
{
    const int Frames = 30;
    const float Frame = 1 / 60f;

    static PlaySceneHandler Page => PlaySceneHandler.Instance!;

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory();
        using var nowhere = new SKNoDrawCanvas(640, 1280);
        var levels = Open(folder.FullName, nowhere);

        // A player meets each level once, and with it tiles in sizes and colours that were not drawn before.
        var (first, again) = (levels.Select(Milliseconds).Order().ToArray(), levels.Select(Milliseconds).Order().ToArray());
        Measure.AtMost(16.7, "the frame that brings the next level, median", first[first.Length / 2], "ms");
        Measure.AtMost(16.7, "the same, nine of ten", first[first.Length * 9 / 10], "ms");
        Measure.Print("the same with all tiles drawn before, median", again[again.Length / 2], "ms");
        Measure.AtMost(1, "a frame of the play page while a block is dragged", Dragging(), "ms");
        App.Reset();
        folder.Delete(recursive: true);
    }

    static Data.Level[] Open(string folder, SKCanvas target)
    {
        App.Reset();
        Log.ToConsole = false;
        Preferences.UseFolder(folder);
        Screen.Resize(640, 1280);
        App.Start(new EmptyGame());
        Platform.InitAsync().Forget();
        while (!Platform.IsInitialized)
            App.Step(Frame);

        var package = DataContainer.Data.packages.First(static package => package.name == "MasterT");
        (DataContainer.Data.currentPackage, DataContainer.Data.currentLevel) = (package, package.levels[0]);
        PageManager.ChangeImmediate(PlaySceneHandler.PageName, default(PlaySceneParameter));
        Renderer.Target = target;
        return package.levels;
    }

    static double Milliseconds(Data.Level level)
    {
        App.Step(Frame);
        var start = Stopwatch.GetTimestamp();
        DataContainer.Data.currentLevel = level;
        Page.LoadLevel(false);
        App.Step(Frame);
        if (!Renderer.HasDrawn)
            App.Step(Frame); // it has waited for its new pictures: both frames count
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    static double Dragging()
    {
        var cell = Page.Board.boxRootWidgets[0].boxWidgets[0].Owner.WorldPosition;
        Input.Press(Page.Board.viewCamera!.WorldToScreen(cell.AsVector2()));
        App.Step(Frame);
        if (Page.Board.clickObject.Children.Count == 0)
            throw new InvalidOperationException("No block has come into the hand.");
        return Measure.Nanoseconds(Frames, static () =>
        {
            for (var i = 0; i < Frames; i++)
            {
                Input.Move(new(100 + 440f * i / Frames, 800));
                App.Step(Frame);
            }
        }) / 1e6;
    }
}
