namespace Cellora.Leaderboard;

class LeaderboardPlayerItem : LeaderboardItem
{
    const int LastNumberedRank = 1000;

    protected override bool HasTeam => Data is BillboardUserItemDataBase { HasTeam: true };

    protected virtual Image TeamBadge => picture;

    protected override void Fill(BillboardItemData data)
    {
        var user = (BillboardUserItemDataBase)data;
        SetRank(user.Rank, LastNumberedRank);
        SetBadge(TeamBadge, user.HasTeam ? user.TeamBadgeIndex : null);
        SetTexts(user.Name, user.TeamName, user.Score1);
    }
}
