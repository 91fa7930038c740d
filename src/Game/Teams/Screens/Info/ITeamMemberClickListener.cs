using System.Numerics;

namespace Cellora.Teams;

interface ITeamMemberClickListener
{
    /// <param name="member">Whose row was clicked.</param>
    /// <param name="position">The middle of that row, in the world.</param>
    void OnClickTeamMember(TeamMember member, Vector2 position);
}
