namespace Cellora.Leaderboard;

/// <summary>A player's row with a face, and the badge before the team's name.</summary>
sealed class LeaderboardFriendItem : LeaderboardPlayerItem
{
    public LeaderboardFriendItem() => picture.Picture = Face;

    protected override Image TeamBadge => smallBadge;
}
