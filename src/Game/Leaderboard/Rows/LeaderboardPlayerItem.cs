/*
 * Fills a row for one player, with the team's name as second line and the face in place of a
 * missing badge.
 */
namespace Cellora.Leaderboard;

class LeaderboardPlayerItem : LeaderboardItem
{
    protected const string Face = "avatar_default";

    const int LastNumberedRank = 1000;

    protected override bool HasTeam => Data is BillboardUserItemDataBase { HasTeam: true };

    protected virtual Image TeamBadge => picture;

    protected override void Fill(BillboardItemData data)
    {
        var user = (BillboardUserItemDataBase)data;
        SetRank(user.Rank, LastNumberedRank);
        // May hide the picture, which is what the check below looks for; a friend's row passes its
        // small badge instead.
        SetBadge(TeamBadge, user.HasTeam ? user.TeamBadgeIndex : null);
        if (!picture.Active) // without a team there would be a hole
            (picture.Picture, picture.Active) = (Face, true);
        SetTexts(user.Name, user.TeamName, user.Score1);
    }
}
