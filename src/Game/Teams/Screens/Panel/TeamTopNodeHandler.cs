namespace Cellora.Teams;

/// <summary>The three tabs. They also report a click on the one that is chosen, which draws its view anew.</summary>
sealed class TeamTopNodeHandler : Tabs
{
    public TeamTopNodeHandler() : base(("Join", "icon_team"), ("Search", "icon_search"), ("Create", "icon_plus"))
    {
        foreach (var index in Enum.GetValues<TabIndex>())
        {
            var button = this[(int)index];
            button.Sound = TeamLook.ClickSound;
            button.Click += () => FindAbove<ITeamTopNodeListener>()?.OnClickTab(index);
        }
    }

    public void SetCurrentTab(TabIndex tabIndex) => Selected = (int)tabIndex;
}
