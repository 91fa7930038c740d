/*
 * Plays the real game in a process of its own and reports late frames, the load of a still board
 * and the memory used. Run starts Play, and a second process that shows a bare window for
 * comparison. Play solves 20 levels with simulated mouse input, opens 80 more and lays one block
 * in each, then lets Think watch a board on which nothing moves. Every step waits for frames to
 * pass, since the game handles input and popups in between.
 */
using System.Diagnostics;
using System.Numerics;
using Cellora.Play;

namespace Cellora.Bench;

/// <summary>
/// An evening on the play page, in the real window: the frames of 20 levels that are played with the mouse up to their card, a
/// player who thinks, and the memory after 100 levels. Needs a display.
/// </summary>
static class LongPlay
{
    const int PlayedLevels = 20;
    const int Levels = 100;
    const int StillSeconds = 5;

    /// <summary>
    /// Usable only while the play page is open, which Open waits for.
    /// </summary>
    static PuzzleCtrl Board => PlaySceneHandler.Instance!.Board;

    static double Megabytes => Environment.WorkingSet / (double)(1 << 20);

    public static void Run()
    {
        var figures = Anew.RunAsPlayer(nameof(LongPlay), nameof(Play));
        if (figures is [_, > 0, ..]) // a busy machine is late once, the game is late again
            figures = Anew.RunAsPlayer(nameof(LongPlay), nameof(Play));
        // The eight figures stand in the order in which Play tells them. If they are missing, the
        // bare window isn't opened at all.
        if (figures is not [var frames, var late, var worst, var drawn, var load, var ownLoad, var busyMemory, var memory]
            || Anew.Run(nameof(LongPlay), nameof(OpenBare)) is not [var bare])
        {
            Measure.Skip("a long play", "there is no display or the play broke off");
            return;
        }
        Measure.AtMost(0, $"frames over 16.7 ms of the main thread in {PlayedLevels} levels", late, $"of {frames}");
        Measure.AtMost(TimedGame.OneFrame, "the worst of them", worst, "ms");
        Measure.AtMost(0, $"a still board with a covered hint, drawn in {StillSeconds} s", drawn, "times");
        Measure.AtMost(2, "what it takes of a core", load, "%");
        Measure.Print("the main thread's part of that", ownLoad, "%");
        Measure.Print("memory of a bare window", bare, "MB");
        Measure.Print($"memory in the last of {Levels} levels without a rest", busyMemory / bare, "times as much");
        Measure.AtMost(2, $"memory after {Levels} levels, at rest", memory / bare, "times as much");
    }

    public static int OpenBare() => StartCost.ShowBare(static () => Anew.Tell(Megabytes));

    public static int Play() => TimedGame.Run(static async () =>
    {
        Log.ToConsole = false;
        await TitleCost.ReachTitle();
        var levels = Choose();
        TimedGame.Stride = 0.1f;
        await Frames.Next(2); // the choice is the benchmark's own work, in a frame that has not ended
        TimedGame.FrameTimes.Clear();
        foreach (var level in levels[..PlayedLevels])
            await Solve(level);
        // Copied here, so that the frames of the levels below don't count.
        double[] times = [.. TimedGame.FrameTimes];

        foreach (var level in levels[PlayedLevels..])
        {
            await Open(level);
            await Lay(0);
        }
        // Taken right after the last level; the second reading, in the call to Tell, follows the
        // quiet seconds of Think.
        var busyMemory = Megabytes;
        var (drawn, load, ownLoad) = await Think(levels[0]);
        var late = times.Count(static time => time > TimedGame.OneFrame);
        Anew.Tell(times.Length, late, times.Max(), drawn, load, ownLoad, busyMemory, Megabytes);
    });

    /// <summary>From all over the catalogue, in a mixed order: each level brings another board and tiles that are new.</summary>
    static (Data.Package, Data.Level)[] Choose()
    {
        // Leaves out daily packages, the last level of each package and the levels with rotation.
        var all = DataContainer.Data.packages.Where(static package => !package.isDaily)
            .SelectMany(static package => package.levels[..^1], static (package, level) => (package, level))
            .Where(static entry => !entry.level.isRotate).ToArray();
        DataContainer.Data.tutorialdata.record.isFirst = false;
        // 37 and 100 share no factor, so i * 37 % 100 meets each number from 0 to 99 once, in a
        // mixed order: 0, 37, 74, 11. This is then stretched over the list: of 500 entries, i = 1
        // takes number 185.
        return [.. Enumerable.Range(0, Levels).Select(i => all[i * 37 % Levels * all.Length / Levels])];
    }

    static async Task Open((Data.Package, Data.Level) level)
    {
        // Closing one popup can bring up the next, so this goes on until none is open or changing.
        do
        {
            PopupManager.Clear();
            await Frames.Next(2); // a popup may pay out a reward as it goes, and an offer follows the card of a clear
        }
        while (PopupManager.CurrentPopup is not null || PopupManager.IsChanging);
        (DataContainer.Data.currentPackage, DataContainer.Data.currentLevel) = level;
        // Only the first level needs a change of scene; later ones load into the open page.
        // LoadLevel isn't given the level, so the current package and level have to be set before.
        if (PlaySceneHandler.Instance is { } page)
            page.LoadLevel(false);
        else
            SceneBridge.ChangeTo(PlaySceneHandler.PageName, default(PlaySceneParameter));
        await Until(static () => PlaySceneHandler.Instance is { IsPlayerAtBoard: true });
        await Frames.Delay(0.3f);
    }

    static async Task Solve((Data.Package, Data.Level) level)
    {
        await Open(level);
        for (var piece = 0; piece < Board.boxHintRootWidgets.Count; piece++)
            await Lay(piece);
        // The card comes up after the last block is laid. It is left open here, and the next Open
        // clears it away.
        await Until(static () => PopupManager.CurrentPopup is not null && !PopupManager.IsChanging);
        await Frames.Delay(1);
    }

    static async Task Lay(int piece)
    {
        // A block and its outline share the same index in the two lists.
        var (block, outline) = (Board.boxRootWidgets[piece], Board.boxHintRootWidgets[piece]);
        Input.Press(OnScreen(block.boxWidgets[0].Owner));
        await Frames.Next();
        Input.Move(Input.Pointer + new Vector2(0, Screen.Height / 12f));
        await Frames.Next(3);
        // The way is measured only now, from where the block is after being picked up and moved.
        // Adding the distance between outline and block to the pointer keeps whatever offset the
        // block has from it.
        Input.Move(Input.Pointer + OnScreen(outline.Owner) - OnScreen(block.Owner));
        await Frames.Next();
        Input.Release(Input.Pointer);
        await Frames.Next();
    }

    /// <summary>The load is that of all threads, the server's and the sound's too.</summary>
    static async Task<(int Drawn, double Percent, double MainPercent)> Think((Data.Package, Data.Level Level) level)
    {
        // Play has solved this level already, so its record is set back before it is opened again.
        level.Level.record.isClear = false;
        await Open(level);
        Board.UseHint();
        await Frames.Delay(1);
        // Only outlines that are active after UseHint get their block, which covers the hint.
        for (var piece = 0; piece < Board.boxHintRootWidgets.Count; piece++)
            if (Board.boxHintRootWidgets[piece].Owner.Active)
                await Lay(piece);
        TimedGame.Stride = null;
        // The first quiet seconds let the board come to rest and aren't measured; the second ones,
        // below, are.
        await Frames.DelayUnscaled(StillSeconds);

        var (pictures, start) = (TimedGame.Pictures, Stopwatch.GetTimestamp());
        var (work, ownWork) = (Environment.CpuUsage.TotalTime, ThreadTime.Milliseconds);
        await Frames.DelayUnscaled(StillSeconds);
        // A hundredth of the elapsed time is one percent of a core: over 5,000 ms that is 50 ms,
        // so 100 ms of work come to 2 %. Several busy threads together can pass 100 %.
        var onePercent = Stopwatch.GetElapsedTime(start).TotalMilliseconds / 100;
        return (TimedGame.Pictures - pictures, (Environment.CpuUsage.TotalTime - work).TotalMilliseconds / onePercent,
            (ThreadTime.Milliseconds - ownWork) / onePercent);
    }

    static Vector2 OnScreen(SceneObject thing) => Board.viewCamera!.WorldToScreen(thing.WorldPosition.AsVector2());

    static async Task Until(Func<bool> condition)
    {
        // The wait is cancelled after 30 seconds, so that a play that is stuck doesn't hang for
        // good.
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(30));
        await Frames.Until(condition, patience.Token);
    }
}
