namespace Cellora.Teams;

/// <summary>The tabs of a player without a team.</summary>
enum TabIndex
{
    Join,
    Search,
    Create,
}
