namespace Cellora.Teams;

/// <summary>A team. Copies share its list and maps.</summary>
struct Team
{
    /// <summary>By user id. Only a team that was read by itself has any; those of a list have none.</summary>
    public Dictionary<string, TeamMember>? Members;

    /// <summary>Blank where there is no team.</summary>
    public string? UId { get; set; }

    public string? Name { get; set; }

    /// <summary>From 0, though the pictures are numbered from 1.</summary>
    public int BadgeIndex { get; set; }

    public string? Description { get; set; }

    public int MinLevel { get; set; }

    /// <summary>A private team: whoever wants to join must be accepted.</summary>
    public bool IsClosed { get; set; }

    public int MaxMemberCount { get; set; }

    public int CurrentMemberCount { get; set; }

    /// <summary>The players who were kicked out and may not come back.</summary>
    public List<string>? BlackList { get; set; }

    public Dictionary<string, string>? MetaData { get; set; }

    public string? Country { get; set; }

    public override readonly string ToString() =>
        FormattableString.Invariant($"Team UId:{UId}, Name:{Name}, BadgeIndex:{BadgeIndex}, Description:{Description}, ")
        + FormattableString.Invariant($"MinLevel:{MinLevel}, IsClosed:{IsClosed}, ")
        + FormattableString.Invariant($"MaxMemberCount:{MaxMemberCount}, CurrentMemberCount:{CurrentMemberCount}");
}
