namespace Cellora.Teams;

partial class TeamTab
{
    /// <summary>Our amber, where the unlock text asks for yellow.</summary>
    const string UnlockColor = "#F5AE2E";

    /// <summary>In the order of the tabs.</summary>
    readonly TeamUIBase[] soloViews = [new TeamListUI(), new TeamSearchUI(), new TeamCreateUI()];

    readonly MyTeamUI myTeamUI = new();
    PageFrame frame = null!;
    StateView stateView = null!;
    TeamTopNodeHandler topNodeHandler = null!;
    Column soloGO = null!;
    Column groupGO = null!;

    public Element Layout(Action back) => frame = new PageFrame("Teams")
    {
        Active = false, Back = back, BackButton = { Sound = TeamLook.ClickSound },
        With = { this },
        Body =
        {
            (stateView = new StateView()),
            (soloGO = new Column
            {
                Grows = true, Spacing = 16,
                With =
                {
                    (topNodeHandler = new TeamTopNodeHandler()),
                    SoloView(TabIndex.Join),
                    SoloView(TabIndex.Search),
                    SoloView(TabIndex.Create),
                },
            }),
            (groupGO = new Column { Grows = true, Spacing = 20, With = { myTeamUI.Layout(), new TeamChatUI().Layout() } }),
        },
    };

    Element SoloView(TabIndex index)
    {
        var view = GetTeamUI(index).Layout();
        (view.Grows, view.Active) = (true, index == CurrentTabIndex);
        return view;
    }
}
