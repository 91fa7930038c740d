namespace Cellora.Teams;

readonly struct TeamList(List<Team> teams)
{
    readonly List<Team>? teams = teams;

    /// <summary>Empty, not missing, in the list of a failed call.</summary>
    public List<Team> Teams => teams ?? [];
}
