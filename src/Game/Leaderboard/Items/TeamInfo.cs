/*
 * Reads a player's team out of a loosely typed dictionary, anew at each access. The lookups go
 * through GetObjectFromCoreData, where a missing key gives null, which TextOf turns into empty
 * text.
 */
using System.Globalization;

namespace Cellora.Leaderboard;

/// <summary>A player's team, as the service attaches it to the player's free data.</summary>
sealed class TeamInfo(Dictionary<string, object?> coreData)
{
    public const string BadgeKey = "badgeIndex";

    const int NoBadge = -1;

    public string TeamId => TextOf("teamId");

    public string TeamName => OthersTextAttribute.Tidy(TextOf("teamName"), OthersTextAttribute.Name);

    public Dictionary<string, object?>? MetaData => GetObjectFromCoreData("metaData") as Dictionary<string, object?>;

    public int TeamBadge
    {
        get
        {
            if (MetaData is not { } map)
                return NoBadge;
            // A stored 7 or "7" gives 7, and "abc" makes ToInt return null, hence -1. A stored
            // null converts to 0, not to NoBadge.
            if (map.TryGetValue(BadgeKey, out var badge))
                return BillboardItemData.ToInt(badge) ?? NoBadge;
            R7NLogger.Log("TeamInfo :: badgeIndex not found");
            return NoBadge;
        }
    }

    public object? GetObjectFromCoreData(string key) => coreData.GetValueOrDefault(key);

    string TextOf(string key) => Convert.ToString(GetObjectFromCoreData(key), CultureInfo.InvariantCulture) ?? "";
}
