/*
 * Holds a team record as read from JSON until ConvertTeamDataToTeam makes a Team of it.
 */
namespace Cellora.Teams;

/// <summary>A team as the server sends it.</summary>
sealed class TeamData
{
    public string? _id;
    [OthersText(OthersTextAttribute.Name)]
    public string? name;
    public string? country;
    public int score;
    public int requiredLevel;
    /// <summary>
    /// Only "Private" makes a closed team.
    /// </summary>
    public string? type;

    /// <summary>Their user ids.</summary>
    public List<string>? members;
    public List<string>? blacklist;
    public DateTime createdAt;
    public DateTime updatedAt;
    public Dictionary<string, string>? metaData;
    /// <summary>
    /// Not used by the converter, which counts the ids in members.
    /// </summary>
    public int memberCount;

    [OthersText(OthersTextAttribute.Description, HasLines = true)]
    public string? description;

    public override string ToString() => $"Team[_id:{_id}, name:{name}]";
}
