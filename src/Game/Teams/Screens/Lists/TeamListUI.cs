using System.Collections;
using Cellora.Account;
using Cellora.Net;

namespace Cellora.Teams;

/// <summary>The Join view: the teams that the server recommends.</summary>
[Guarded]
sealed class TeamListUI : TeamListView
{
    readonly StateView notice = new() { Active = false };
    bool mayFindMore;

    public override Element Layout() => new Column { this, List, notice };

    public override void Redraw()
    {
        Activate();
        UpdateList().Forget();
    }

    public override void OnClickTeamButton(string teamId)
    {
        if (!Teams.IsPendingTeamId(teamId))
        {
            OpenTeam(teamId, TeamInfoPopup.ByTeams);
            return;
        }
        MessageBoxAnim.Show(PendingText);
        Teams.UpdateMyInfoAsync().Forget(); // if the leader was cut off, nobody has told us the answer
    }

    protected override void OnEnabled()
    {
        UpdateList().Forget();
        Run(CatchUp());
    }

    protected override void OnListLoaded(bool isRead)
    {
        if (isRead)
            notice.Show("icon_team", "No team to join", Addresses.IsServerBuiltIn
                ? "The server is built into this game: nobody else can find a team that you create here."
                : "Create your own, and others can find it.");
        else
            notice.Show("icon_offline", "The list can't be read", "The game keeps trying.");
        (List.Active, notice.Active) = (List.Items.Count > 0, List.Items.Count == 0);
        mayFindMore = !isRead || (notice.Active && !Addresses.IsServerBuiltIn);
    }

    /// <summary>
    /// Asks again for a list that could not be read, and for one without a team, which a friend may be founding now. Always once
    /// the last request has ended.
    /// </summary>
    IEnumerator CatchUp()
    {
        while (true)
        {
            yield return Wait.Seconds(TeamTab.RetryTime);
            if (!mayFindMore || TaloranHelper.IsServiceUnavailable)
                continue;
            mayFindMore = false;
            UpdateList().Forget();
        }
    }
}
