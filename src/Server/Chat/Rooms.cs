namespace Cellora.Server;

/// <summary>Who sits in which team's room. For one event at a time.</summary>
sealed class Rooms
{
    /// <summary>A game sits in its team's room, or in those of the teams that it has asked to join.</summary>
    const int MostSeatsOfGuest = 100;

    readonly Dictionary<string, List<Seat>> rooms = [];

    public IReadOnlyList<Seat> SeatsIn(string teamId) => rooms.GetValueOrDefault(teamId) ?? [];

    /// <summary>Entering again changes nothing, or they would hear each line twice.</summary>
    public Seat Enter(Guest guest, string teamId)
    {
        if (guest.Seats.TryGetValue(teamId, out var seat))
            return seat;
        if (guest.Seats.Count >= MostSeatsOfGuest)
            throw new Refusal("too many rooms");

        rooms.TryAdd(teamId, []);
        rooms[teamId].Add(guest.Seats[teamId] = seat = new(guest));
        return seat;
    }

    /// <returns>Whether they were in it.</returns>
    public bool Leave(Guest guest, string teamId)
    {
        if (!guest.Seats.Remove(teamId, out var seat))
            return false;
        rooms[teamId].Remove(seat);
        if (rooms[teamId].Count == 0)
            rooms.Remove(teamId);
        return true;
    }

    public void LeaveAll(Guest guest)
    {
        foreach (var teamId in guest.Seats.Keys.ToArray())
            Leave(guest, teamId);
    }
}
