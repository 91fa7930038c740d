/*
 * Shows and hides the ranking, whose picture LeaderboardRoot makes. Layout must run before Show,
 * which switches the element that Layout has stored. Opening refreshes the root and starts sending
 * a waiting score without holding up the page; closing tells the host through the callback given
 * at opening. Both end with a short lock of the screen.
 */
using Cellora.Flow;

namespace Cellora.Leaderboard;

/// <summary>The ranking's half of the social page.</summary>
[Guarded]
sealed class LeaderboardControl : SocialPanel
{
    const float LockSeconds = 0.2f;

    readonly LeaderboardRoot root = new();

    Element leaderboardCanvasObj = null!;
    Action? closeCallback;

    static LeaderboardControl() => App.Resetting += static () => IsActivate = false;

    public static bool IsActivate { get; private set; }

    public override Element Layout() => leaderboardCanvasObj = root.Layout(OnClickClose);

    protected override void OnDestroyed() => IsActivate = false;

    public override void Show(bool activate, Action? onHidden = null)
    {
        IsActivate = leaderboardCanvasObj.Active = activate;
        if (activate)
        {
            closeCallback = onHidden;
            root.Refresh();
            root.SetInitPage();
            Director.OnRefreshCanvas();
            LeaderboardDataHelper.UploadOfflinePlayData().Forget();
            BillboardHelper.LeaveFormerRanks().Forget();
        }
        else
        {
            closeCallback.Raise();
            // Forgotten once raised, so that hiding twice doesn't call the host twice.
            closeCallback = null;
        }
        LockForAMoment().Forget();
    }

    /// <summary>No routine, which would end with the page. No curtain either: for so short a time it only flickers.</summary>
    static async Task LockForAMoment()
    {
        using (new ScreenMultiLock())
            await Frames.Delay(LockSeconds);
    }
}
