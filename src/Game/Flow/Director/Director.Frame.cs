/*
 * Polls the banner's anchor in each frame and then, unless the session has expired, advances the
 * gauge, counts the play time and, at most once a second, processes the overlay queue.
 */
using Cellora.Account;
using Cellora.Quests;
using Cellora.Shop;

namespace Cellora.Flow;

// What goes on behind all pages.
partial class Director
{
    /// <summary>Minutes of play in one run.</summary>
    static readonly int[] playTimeMarks = [15, 33];

    int prevMin = -1;
    float elapsePlayTime;
    double prevTime;

    [NonTryCatchable]
    protected override void OnFrame()
    {
        BlockBannerAnchor.Poll();
        if (TaloranHelper.CurrentState == LoginState.SessionExpired)
            return;
        Gauge?.Advance(Clock.Delta);
        CountPlayTime();
        if (Clock.Time - prevTime > 1)
        {
            prevTime = Clock.Time;
            OverlayQue.Process();
        }
    }

    void CountPlayTime()
    {
        elapsePlayTime += Clock.Delta;
        var minutes = (int)(elapsePlayTime / 60);
        // Lets only a new minute through, so the marks aren't looked up in every frame.
        if (minutes == prevMin)
            return;
        prevMin = minutes;
        // Sets at most one mark per new minute, the lowest open one first.
        foreach (var mark in playTimeMarks)
            if (minutes >= mark && !IsPlayOverMin(mark))
            {
                SetPlayerOverMin(mark);
                return;
            }
    }
}
