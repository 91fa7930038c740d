namespace Cellora.Teams;

/// <summary>The player, as the team screens see them.</summary>
struct User
{
    public string? Name { get; set; }

    public string? UId { get; set; }

    /// <summary>Empty without a team.</summary>
    public string? TeamId { get; set; }

    public MemberRank Rank { get; set; }

    public int Level { get; set; }

    public int Crown { get; set; }

    public int HelpCount { get; set; }

    /// <summary>The device's country code.</summary>
    public string? Locale { get; set; }

    public override readonly string ToString() =>
        FormattableString.Invariant($"User[Name:{Name}, rank:{Rank}, teamId:{TeamId}, score1:{Level}, score2:{Crown}");
}
