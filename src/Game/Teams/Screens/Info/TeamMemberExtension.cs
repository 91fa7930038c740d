namespace Cellora.Teams;

static class TeamMemberExtension
{
    /// <summary>The order of a member list: the higher level first, and among equals who has helped more.</summary>
    public static int Compare(this TeamMember me, TeamMember other) =>
        (other.Level, other.HelpCount).CompareTo((me.Level, me.HelpCount));

    /// <summary>Leaders and co-leaders may send away whoever stands below them.</summary>
    public static bool MayKick(this MemberRank rank, TeamMember target) => rank >= MemberRank.CoLeader && target.Rank < rank;

    /// <summary>Nothing for somebody who is not in that team.</summary>
    public static MemberRank? RankOf(this Team team, string? userId) =>
        userId is not null && team.Members?.TryGetValue(userId, out var member) == true ? member.Rank : null;
}
