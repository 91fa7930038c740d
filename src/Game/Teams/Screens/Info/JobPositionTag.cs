namespace Cellora.Teams;

/// <summary>Names the rank of a leader or co-leader; plain members have none.</summary>
sealed class JobPositionTag : Pill
{
    readonly Icon leaderBadge;

    public JobPositionTag() : base("", Palette.Sand, Palette.Umber, "crown") => (leaderBadge, Height) = (FindBelow<Icon>()!, 32);

    public void Initialize(MemberRank rank)
    {
        (Active, leaderBadge.Active) = (rank >= MemberRank.CoLeader, rank == MemberRank.Leader);
        (Text, Ground, Label.Color) = leaderBadge.Active
            ? ("Leader", Palette.DeepWater, Palette.Cream)
            : ("Co-leader", Palette.Sand, Palette.Umber);
    }
}
