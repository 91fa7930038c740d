namespace Cellora.Teams;

/// <summary>What the Join and the Search view share: a list of teams, each of which opens its popup.</summary>
[Guarded]
abstract class TeamListView : TeamUIBase, ITeamButtonListener
{
    public const string PendingText = "Your request is waiting for an answer";

    protected const int MostTeams = 100;

    /// <summary>Only the newest load may show what it has found.</summary>
    int loads;

    protected RecyclingList<Team, TeamListItem> List { get; } =
        new(static () => new(), static (row, team) => row.SetData(team)) { Headroom = 4 };

    public abstract void OnClickTeamButton(string teamId);

    protected override void OnDisabled() => StopLoading();

    protected void StopLoading() => loads++;

    protected virtual void ShowTeams(IReadOnlyList<Team> teams) => List.Items = teams;

    /// <param name="isRead">If not, there are no rows, and the player should know why.</param>
    protected abstract void OnListLoaded(bool isRead);

    /// <summary>Loads the teams that the server recommends. The old rows stay until they are there.</summary>
    protected async Task UpdateList()
    {
        var number = ++loads;
        List.Refresh();
        if (!Teams.IsTeamDBValid)
            await Frames.Until(() => Teams.IsTeamDBValid || number != loads);
        if (number != loads)
            return;

        var result = await Teams.GetTeamListAsync(null, MostTeams);
        if (number != loads)
            return;
        ShowTeams(result.data.Teams);
        OnListLoaded(result.IsSuccess);
    }

    protected void OpenTeam(string teamId, string whereOpen) =>
        TeamInfoPopup.OpenPopup(teamId, whereOpen, result => OnPopupClosed(teamId, result));

    void OnPopupClosed(string teamId, object? result)
    {
        var rows = List.Items.Where(team => team.UId != teamId || result is not JOIN_TYPE.ENDED);
        if (IsActive)
            Renew([.. rows.Select(Teams.AsLastRead)]);
        if (result is JOIN_TYPE.PENDING)
            MessageBoxAnim.Show(PendingText);
    }

    /// <summary>The rows stay where the player has scrolled to.</summary>
    void Renew(List<Team> teams)
    {
        if (teams.Count == 0)
            ShowTeams(teams);
        else
            List.Items = teams;
    }
}
