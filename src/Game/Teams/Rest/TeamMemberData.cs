/*
 * Holds a member record as read from JSON until ConvertTeamMemberDataToTeamMember makes a
 * TeamMember of it.
 */
namespace Cellora.Teams;

/// <summary>A member as the server sends them.</summary>
sealed class TeamMemberData
{
    public string? _id;
    public string? teamId;
    /// <summary>
    /// The key in Team.Members; without it the record is left out of the team.
    /// </summary>
    public string? userID;
    [OthersText(OthersTextAttribute.Name)]
    public string? name;
    public string? rank;

    /// <summary>The level.</summary>
    public int score1;

    /// <summary>The crowns.</summary>
    public int score2;
    /// <summary>
    /// Holds helpCount as text, which the converter parses.
    /// </summary>
    public Dictionary<string, string>? metaData;
    public Dictionary<string, int>? commonInt;
    public Dictionary<string, float>? commonFloat;
    public Dictionary<string, string>? commonString;
    public DateTime createdAt;
    public DateTime updatedAt;
    public List<string>? waitingTeams;

    public override string ToString() => $"TeamMember[name:{name}, rank:{rank}, teamId:{teamId}]";
}
