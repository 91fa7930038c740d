/*
 * Carries one team of a TeamsListResponse; its texts and metaData may be null.
 */
namespace Cellora.Leaderboard;

sealed class TeamItemData : IResponseItemData
{
    public string? teamId;
    [OthersText(OthersTextAttribute.Name)]
    public string? name;
    public int score;
    public int memberCount;
    public string? country;
    public Dictionary<string, object?>? metaData;
}
