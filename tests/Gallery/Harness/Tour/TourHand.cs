using System.Diagnostics;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Cellora.Gallery;

/// <summary>
/// A player's hand for a script that runs inside the frames, and so both in a window and in a stepped game. Targets are those of
/// <see cref="Sight"/>.
/// </summary>
static class TourHand
{
    const int Turns = 6;

    /// <summary>Pixels. Some buttons never stand quite still.</summary>
    const float Sway = 4;

    static readonly TimeSpan patience = TimeSpan.FromSeconds(30);

    /// <summary>Its patience is in real time: the game's may run at any pace.</summary>
    public static async Task Until(Func<bool> isSo, [CallerArgumentExpression(nameof(isSo))] string what = "")
    {
        for (var start = Stopwatch.GetTimestamp(); !isSo(); await Frames.Next())
            if (Stopwatch.GetElapsedTime(start) > patience)
                throw new TimeoutException($"Waited in vain for {what}. {Sight.Describe()}");
    }

    /// <summary>As soon as the target can be reached and stands still.</summary>
    public static async Task Click(string target)
    {
        Vector2? point = null;
        await Until(() =>
        {
            (var before, point) = (point, Sight.Reach(target));
            return (point - before)?.Length() < Sway;
        }, $"'{target}' to be within reach");
        await Click(point!.Value);
    }

    public static async Task Type(string field, string text)
    {
        await Click(field);
        Input.Type(text);
        await Press(Key.Enter);
    }

    public static async Task Press(Key key)
    {
        Input.KeyDown(key);
        await Frames.Next();
        Input.KeyUp(key);
        await Frames.Next();
    }

    /// <summary>Goes over the blocks more than once: in the tray a turned one may lie under its neighbour.</summary>
    public static async Task Solve(PuzzleCtrl board)
    {
        const int passes = 4;
        var (pieces, isCleared) = (board.boxHintRootWidgets.Count, false);
        void Clear(float seconds, int moves) => isCleared = true;
        board.onPuzzleClear += Clear;
        for (var move = 0; !isCleared && move < passes * pieces; move++)
            await Lay(board, board.boxRootWidgets[move % pieces], board.boxHintRootWidgets[move % pieces]);
        board.onPuzzleClear -= Clear;
        await Until(() => isCleared);
    }

    /// <summary>Turns a block until it fits, and drags it to its place.</summary>
    static async Task Lay(PuzzleCtrl board, BoxRootWidgetHandler block, BoxRootWidgetHandler outline)
    {
        if (block.isSet && block.place == outline.points[0])
            return;
        await Until(() => block.isPermitClick);
        for (var taps = 0; taps < Turns && !PlayHarness.IsTurnedLike(block, outline); taps++)
        {
            await Click(PlayHarness.Grip(board, block));
            await Frames.Delay(0.3f);
            await Until(() => block.isPermitClick);
        }
        Input.Press(PlayHarness.Grip(board, block));
        await Frames.Next();
        Input.Move(Input.Pointer + new Vector2(0, Screen.Height / 12f));
        await Frames.Next(2);
        await Frames.Delay(0.15f); // it grows into the hand
        Input.Move(Input.Pointer + PlayHarness.OnScreen(board, outline.Owner) - PlayHarness.OnScreen(board, block.Owner));
        await Frames.Next();
        Input.Release(Input.Pointer);
        await Frames.Next(2);
    }

    /// <summary>Down and up in one go: however long the frames are, it never becomes a long press.</summary>
    static Task Click(Vector2 point)
    {
        Input.Press(point);
        Input.Release(point);
        return Frames.Next(2);
    }
}
