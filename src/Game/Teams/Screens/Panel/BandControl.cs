using System.Collections;
using Cellora.Flow;
using Cellora.Leaderboard;

namespace Cellora.Teams;

/// <summary>Hosts the teams on the social page.</summary>
[Guarded]
sealed class BandControl : SocialPanel
{
    /// <summary>Time for the controller and the chat to come up.</summary>
    const float FirstWait = 2;

    readonly TeamTab tab = new();
    Element bandObj = null!;
    Action? closeCallback;
    bool runFirst;

    static BandControl() => App.Resetting += () => IsActivate = false;

    public static bool IsActivate { get; private set; }

    public override Element Layout() => bandObj = tab.Layout(back: OnClickClose);

    public override void Show(bool activate, Action? onHidden = null)
    {
        StopRoutines();
        if (activate)
            Run(CoShow(onHidden));
        else
            Hide();
    }

    public override void SetDisconnected() => tab.SetDisconnected();

    protected override void OnCreated() => tab.Init(new BandCustom());

    IEnumerator CoShow(Action? onHidden)
    {
        (tab.IsStarting, closeCallback) = (!runFirst, onHidden);
        bandObj.Active = IsActivate = true;
        tab.Refresh();
        tab.UpdateScore(DataContainer.Data.StarCount(), -1);
        if (!runFirst)
        {
            using (new ScreenMultiLock(TeamCalls.LockText))
                yield return Wait.Seconds(FirstWait);
            (runFirst, tab.IsStarting) = (true, false);
        }
        Director.OnRefreshCanvas();
        TeamDBController.Instance.ManuallyConnectSocketAsync().Forget();
    }

    void Hide()
    {
        bandObj.Active = IsActivate = false;
        TeamDBController.Instance.ManuallyDisconnectSocketAsync().Forget();
        (var hidden, closeCallback) = (closeCallback, null);
        hidden.Raise();
    }
}
