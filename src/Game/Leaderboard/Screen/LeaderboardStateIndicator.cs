using Cellora.Account;

namespace Cellora.Leaderboard;

/// <summary>Says why there are no rows, or why they may be old.</summary>
sealed class LeaderboardStateIndicator
{
    readonly Label noticeText = new("", Fonts.Caption) { Wraps = true, Grows = true, Align = Align.Left, Color = Palette.Cream };

    public LeaderboardStateIndicator() => Notice = new Field
    {
        Surface = Surface.Strip, Height = 88, Active = false, With = { new Icon("icon_clock", 40, Palette.Mist), noticeText },
    };

    /// <summary>Lies in the place of the rows.</summary>
    public StateView View { get; } = new() { Active = false };

    /// <summary>Stands above them during maintenance.</summary>
    public Field Notice { get; }

    public void ChangeState(LeaderboardState state)
    {
        if (state == LeaderboardState.Loading)
            View.ShowLoading();
        else if (state == LeaderboardState.Disconnected)
            ServiceUnavailableUiHelper.ApplyNoConnectionText(View);
        else
            View.Active = false;

        Notice.Active = TaloranHelper.IsServiceUnavailable && state != LeaderboardState.Disconnected;
        noticeText.Text = ServiceUnavailableUiHelper.GetCachedDataText();
    }

    public void ShowEmpty(Group groupType)
    {
        if (groupType == Group.Friends)
            View.Show("icon_heart", "No friends listed", "This server keeps no list\nof friends for you.");
        else
            View.Show("icon_trophy", "No rankings yet", groupType == Group.Team ? "Create a team, and it shows here."
                : DataContainer.Data.StarCount() > 0 ? "" // a star may be on its way, or count in another country
                : "Your first star puts you here.");
    }
}
