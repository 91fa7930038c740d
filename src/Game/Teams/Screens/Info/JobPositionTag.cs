namespace Cellora.Teams;

/// <summary>Names the rank of a leader or co-leader; plain members have none.</summary>
sealed class JobPositionTag : Pill
{
    readonly Icon leaderBadge;

    public JobPositionTag() : base("", Palette.Sand, Palette.Umber, "crown") => (leaderBadge, Height) = (FindBelow<Icon>()!, 32);

    public void Initialize(MemberRank rank)
    {
        (Active, Text, leaderBadge.Active) = (rank >= MemberRank.CoLeader, rank.ToString(), rank == MemberRank.Leader);
        (Ground, Label.Color) = leaderBadge.Active ? (Palette.DeepWater, Palette.Cream) : (Palette.Sand, Palette.Umber);
    }
}
