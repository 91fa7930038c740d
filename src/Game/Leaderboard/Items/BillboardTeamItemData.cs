/*
 * Presents one team's entry of a ranking, and swaps in an empty entry when SetData brings none or
 * one of another kind, so the properties can be read either way.
 */
namespace Cellora.Leaderboard;

sealed class BillboardTeamItemData : BillboardItemData
{
    TeamItemData data = new();

    public string? TeamId => data.teamId;

    public string? Name => data.name;

    public int Score => data.score;

    public int MemberCount => data.memberCount;

    public string? Country => data.country;

    /// <summary>Matches no badge when the entry has no free data, or no number in it.</summary>
    public int TeamBadgeIndex { get; private set; }

    public override bool IsMine => TeamId is not null && TeamId == BillboardHelper.ExFunctions?.MyTeamId;

    protected override bool SetItemData(IResponseItemData? entry)
    {
        data = entry as TeamItemData ?? new();
        TeamBadgeIndex = GetMetaDataToIntSafely(TeamInfo.BadgeKey, 0);
        return entry is TeamItemData;
    }

    /// <summary>
    /// A map without the key gives defaultValue, and a null stored under it converts to 0 as well.
    /// No map, or a text such as "abc", gives Fail.
    /// </summary>
    int GetMetaDataToIntSafely(string key, int defaultValue) =>
        (data.metaData is { } map ? ToInt(map.GetValueOrDefault(key, defaultValue)) : null) ?? R7NConstants.Fail;
}
