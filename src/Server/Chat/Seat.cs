namespace Cellora.Server;

/// <summary>
/// A guest's place in a room. It grants nothing: what they hear is decided by the roster, line by line. But it remembers who was
/// a member here, which the roster has forgotten when their farewell arrives.
/// </summary>
sealed class Seat(Guest guest)
{
    /// <summary>"Left", and from a leader also "the leader left" and who follows.</summary>
    const int LeaderFarewells = 3;

    static readonly TimeSpan farewellTime = TimeSpan.FromMinutes(1);

    DateTimeOffset? goneSince;
    int farewells;

    public Guest Guest { get; } = guest;

    /// <summary>As they were last seen among the members. Nothing for somebody who never was one.</summary>
    public RoomMember? LastSeenAs { get; private set; }

    /// <param name="member">Nothing when they are not on the roster now.</param>
    public void See(RoomMember? member, DateTimeOffset now)
    {
        if (member != null)
            (LastSeenAs, goneSince, farewells) = (member, null, member.Rank == Rank.Leader ? LeaderFarewells : 1);
        else
            goneSince ??= now;
    }

    /// <returns>Whether they have just left, and had a line left to say.</returns>
    public bool UseFarewell(DateTimeOffset now)
    {
        See(null, now);
        if (farewells == 0 || now - goneSince > farewellTime)
            return false;
        farewells--;
        return true;
    }
}
