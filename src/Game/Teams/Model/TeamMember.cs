using Cellora.CloudSave;

namespace Cellora.Teams;

/// <summary>A player as the team server knows them. Copies share the list and the maps.</summary>
struct TeamMember
{
    /// <summary>How many lives they have given to team mates.</summary>
    public int HelpCount { get; set; }

    public string? UserId { get; set; }

    public string? UserName { get; set; }

    public int Level { get; set; }

    public int Crown { get; set; }

    public string? TeamId { get; set; }

    public MemberRank Rank { get; set; }

    /// <summary>The private teams that have not yet answered their request to join.</summary>
    public List<string>? PendingTeamList { get; set; }

    public Dictionary<string, string>? MetaData { get; set; }

    public CommonDBData? Common { get; set; }
}
