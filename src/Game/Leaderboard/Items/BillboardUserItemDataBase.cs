using Cellora.Account;
using Cellora.CloudSave;

namespace Cellora.Leaderboard;

/// <summary>A player in a list, with the team that the service has named.</summary>
abstract class BillboardUserItemDataBase : BillboardItemData
{
    UserItemData itemData = new();
    TeamInfo? teamInfo;

    public string? UserId => itemData.userId;

    public string Name => string.IsNullOrEmpty(itemData.name) ? "AnonymousPlayer" : itemData.name;

    public int Score1 => itemData.score1;

    public int Score2 => itemData.score2;

    public string? Country => itemData.country;

    public string? TeamId => teamInfo?.TeamId;

    public string? TeamName => teamInfo?.TeamName;

    /// <summary>0 without a team, -1 for a team without a badge.</summary>
    public int TeamBadgeIndex { get; private set; }

    public bool HasTeam => !string.IsNullOrWhiteSpace(TeamId);

    /// <summary>The player's shared values, if the entry has all three kinds.</summary>
    public CommonDBData? Common => field ??= itemData is { commonInt: { } ints, commonFloat: { } floats, commonString: { } texts }
        ? CommonDBData.Create(ints, floats, texts)
        : null;

    /// <summary>Before the login nobody is the player, not even an entry without an id.</summary>
    public override bool IsMine => !string.IsNullOrEmpty(UserId) && UserId == TaloranHelper.UserId;

    protected bool Take(UserItemData? entry)
    {
        itemData = entry ?? new();
        teamInfo = itemData.metaData?.GetValueOrDefault("teamInfo") is Dictionary<string, object?> info ? new(info) : null;
        TeamBadgeIndex = teamInfo?.TeamBadge ?? 0;
        return entry is not null;
    }
}
