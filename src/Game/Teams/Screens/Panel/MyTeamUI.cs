namespace Cellora.Teams;

/// <summary>The header above the chat.</summary>
[Guarded]
sealed class MyTeamUI : TeamUIBase
{
    readonly TeamInfoHolder teamInfoHolder = new();

    public override Element Layout()
    {
        var header = teamInfoHolder.HeaderLayout();
        header.Add(this);
        return header;
    }

    public override void Redraw() => teamInfoHolder.Setup(Teams.TeamData);

    protected override void OnEnabled() => Redraw();
}
