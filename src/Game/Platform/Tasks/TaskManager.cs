using System.Collections;

namespace Cellora;

/// <summary>Does things later, or on the main thread, for code outside the scenes.</summary>
static class TaskManager
{
    /// <summary>Without a frame to wait for it is done at once.</summary>
    public static void DoNextFrame(Action act, int yieldCount = 1) => StartCoroutine(YieldThenAction(act, yieldCount));

    /// <summary>Seconds of game time, which stands still while the game is stopped.</summary>
    public static void DoSecondsAfter(Action act, float sec) => StartCoroutine(WaitThenAction(act, sec));

    /// <summary>Other routines may yield what is returned, to wait for the end of this one.</summary>
    public static Routine StartCoroutine(IEnumerator coR) => TaskRunner.Instance.Run(coR);

    /// <summary>May be called from any thread: at once on the main one, otherwise in its next frame.</summary>
    public static void ExecuteOnMainThread(Action? act) => Frames.OnMain(() => Platform.SafeCallback(act));

    static IEnumerator YieldThenAction(Action act, int yieldCount)
    {
        for (var i = 0; i < yieldCount; i++)
            yield return null;
        Platform.SafeCallback(act);
    }

    static IEnumerator WaitThenAction(Action act, float waitSec)
    {
        yield return Wait.Seconds(waitSec);
        Platform.SafeCallback(act);
    }
}
