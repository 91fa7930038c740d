/*
 * Fills a row for a team, with its member count and capacity as second line.
 */
using System.Globalization;

namespace Cellora.Leaderboard;

sealed class LeaderboardTeamItem : LeaderboardItem
{
    const int LastNumberedRank = 100;

    /// <summary>
    /// The base constructor has already run, so the tag and the second line exist here.
    /// </summary>
    public LeaderboardTeamItem()
    {
        (ownTag.Text, ownTag.Height) = ("Yours", 28);
        secondLine.Add(ownTag); // leaves the team's name its whole line
    }

    protected override bool HasTeam => true;

    protected override void Fill(BillboardItemData data)
    {
        var team = (BillboardTeamItemData)data;
        var members = string.Create(CultureInfo.InvariantCulture, $"{team.MemberCount}/{LeaderboardDataHelper.TeamCapacity}");
        // Rank 100 still shows its number, 101 shows as 100+.
        SetRank(team.Rank, LastNumberedRank);
        SetBadge(picture, team.TeamBadgeIndex);
        SetTexts(team.Name, members, team.Score);
    }
}
