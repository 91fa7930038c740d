/*
 * Measures the title page in three states: cells drifting, switched off, and switched on but
 * without the focus. Run has Watch played as a player's game and prints the figures it tells,
 * holding the two resting states to zero pictures and zero bytes. Watch clears the page of popups
 * first, then lets Sit measure each state in turn.
 */
using System.Diagnostics;
using Cellora.Flow;
using Cellora.Quests;

namespace Cellora.Bench;

/// <summary>What the cells that drift behind the title page cost, and that they cost nothing when they rest. Needs a display.</summary>
static class TitleMotion
{
    /// <summary>
    /// Settling time before each measurement. The label prints it too, which fits because SitStill
    /// also counts for 5 seconds.
    /// </summary>
    const int Seconds = 5;

    public static void Run()
    {
        // Nine numbers, in the order in which Watch tells them; any other count leads to the skip.
        if (Anew.RunAsPlayer(nameof(TitleMotion), nameof(Watch))
            is not [var drawn, var load, var ownLoad, var drawnOff, var bytesOff, var loadOff, var drawnAway, var bytesAway, _])
        {
            Measure.Skip("the title page's motion", "there is no display or the page never came");
            return;
        }
        Measure.Print($"the title page with its drifting cells, drawn in {Seconds} s", drawn, "times");
        Measure.Print("what it takes of a core, drawing without a graphics card included", load, "%");
        Measure.Print("the main thread's part of that", ownLoad, "%");
        Measure.AtMost(0, "the same page with the switch off, drawn", drawnOff, "times");
        Measure.AtMost(0, "memory of one of its frames", bytesOff, "bytes");
        Measure.Print("what it takes of a core", loadOff, "%");
        Measure.AtMost(0, "the same page without the focus, drawn", drawnAway, "times");
        Measure.AtMost(0, "memory of one of its frames", bytesAway, "bytes");
    }

    public static int Watch() => TimedGame.Run(static async () =>
    {
        Log.ToConsole = false;
        await TitleCost.ReachTitle();
        SeasonEventManager.Instance.NoteNewsTold(); // or they come again, and the cells rest behind them
        PopupManager.CloseAll();
        await Frames.Until(static () => PopupManager.CurrentPopup is null);
        var moving = await Sit();
        BgAnimationOption.IsOn = false;
        var off = await Sit();
        // On again, so that only the lost focus can still the cells.
        BgAnimationOption.IsOn = true;
        App.SetFocused(false);
        var away = await Sit();
        Anew.Tell(moving.Drawn, moving.Load, moving.OwnLoad, off.Drawn, off.Bytes, off.Load, away.Drawn, away.Bytes, away.Load);
    });

    static async Task<(int Drawn, long Bytes, double Load, double OwnLoad)> Sit()
    {
        await Frames.DelayUnscaled(Seconds);
        var (start, work, ownWork) = (Stopwatch.GetTimestamp(), Environment.CpuUsage.TotalTime, ThreadTime.Milliseconds);
        var (drawn, bytes) = await TourCost.SitStill();
        // Over 5000 ms one percent is 50 ms, so 400 ms of work give 8; several busy threads
        // together can pass 100.
        var onePercent = Stopwatch.GetElapsedTime(start).TotalMilliseconds / 100;
        return (drawn, bytes, (Environment.CpuUsage.TotalTime - work).TotalMilliseconds / onePercent,
            (ThreadTime.Milliseconds - ownWork) / onePercent);
    }
}
