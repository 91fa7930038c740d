using System.Text.Json.Nodes;

namespace Cellora.Server;

// Who may post and delete which line.
partial class RoomVisit
{
    /// <summary>A team ends with its last member, and its log too. The farewell is no offence, but nobody hears it.</summary>
    bool WasLastToLeave => Members.Count == 0 && guest.Seats.GetValueOrDefault(TeamId) is { LastSeenAs: not null };

    void Post()
    {
        var (type, subType, userId) = (call.Text("type"), call.OptionalText("subType"), call.Text("userId"));
        var text = call.Text("message", ChatLine.LongestText);
        if (type == ChatLine.Normal && TeamInput.IsBlank(text))
            throw Refusal.Malformed("message is blank");
        if ((type, subType) == (ChatLine.System, "leave") && WasLastToLeave)
            return;
        var userName = SpeakerName(type, subType, userId) ?? throw NotAllowed();
        if (type == ChatLine.JoinRequest)
            return; // the room has heard of it from the team service
        if (subType == "accept")
            guest.Subject = userId;

        var id = ChatLine.NewId();
        if (type == ChatLine.System && (Me ?? guest.Seats.GetValueOrDefault(TeamId)?.LastSeenAs) is not { Leads: true })
            text = Reword(text, subType, userName);
        else if (subType is "accept" or "join" or "kicked" && IsOrWasMember(guest.Subject))
        {
            // Leaders who accept or kick the same player at once all say so, and it is heard once for each stay. It stands under
            // that player's id: a leader who comes back, or deletes the account, takes nobody's greeting along.
            var member = Members.GetValueOrDefault(guest.Subject);
            var stay = $"{subType} {guest.Subject} {member?.JoinedAt.ToUnixTimeMilliseconds()} ";
            if (ChatLine.LogOf(call.Database, TeamId).Exists(line => line.Id.StartsWith(stay, StringComparison.Ordinal)))
                return;
            id = subType == "join" ? stay : stay + guest.UserId; // the other two name the leader, and go with that account
            (userId, userName) = (guest.Subject, member?.Name ?? userName);
        }
        else if (subType == "promote" && Me == null) // it names whoever leads now, and goes with that account
            (userId, userName, _, _) = Members.Values.First(static member => member.Rank == Rank.Leader);

        var time = call.Now.ToUnixTimeMilliseconds();
        var line = new ChatLine(id, TeamId, type, subType, userId, userName, text, time);
        line.Store(call.Database);
        TellRoom("chat", line.ToJson(), also: guest.UserId); // whoever leaves may have another game open
    }

    bool IsOrWasMember(string userId) => Members.ContainsKey(userId) || Roster.IsBarred(call.Database, TeamId, userId);

    /// <summary>
    /// Whoever leads nobody may only say that they have come or gone. A line in the system's name is no place for their words,
    /// and the new one replaces the last, so that no coming and going fills the log.
    /// </summary>
    string Reword(string text, string subType, string userName)
    {
        foreach (var line in ChatLine.LogOf(call.Database, TeamId))
            if (line.SubType == subType && line.UserId == guest.UserId
                && ChatLine.IsNewsOf(line.UserName, subType, line.Text)) // as a leader they have said other things too
            {
                line.Delete(call.Database);
                TellRoom("deleteChat", new JsonObject { ["chatId"] = line.Id });
            }
        return ChatLine.IsNewsOf(userName, subType, text) ? text
            : $"{userName} {(subType == "join" ? "joined" : "has left")} the team!";
    }

    /// <summary>The name is the roster's, whatever the event says. Nothing when the guest may not post that line.</summary>
    string? SpeakerName(string type, string subType, string userId) => (type, subType) switch
    {
        (ChatLine.System, "accept") when Me is { Leads: true } =>
            Members.TryGetValue(userId, out var member) && member.IsNew(call.Now) ? member.Name : null,
        _ when userId != guest.UserId => null,
        (ChatLine.Normal, "") => Me?.Name,
        (ChatLine.JoinRequest, "") when IsApplicant => Roster.NameOf(call.Database, TeamId, userId),
        (ChatLine.System, "join") when Me is { } me && (me.Leads || me.IsNew(call.Now)) => me.Name,
        (ChatLine.System, "kicked" or "promote" or "demote") when Me is { Leads: true } me => me.Name,
        (ChatLine.System, "leave" or "promote") when Me == null => NameForFarewell(namesSuccessor: subType == "promote"),
        _ => null,
    };

    string? NameForFarewell(bool namesSuccessor)
    {
        if (guest.Seats.GetValueOrDefault(TeamId) is not { LastSeenAs: { } former } seat)
            return null;

        var hasLeft = Members.Count > 0 && !Roster.IsBarred(call.Database, TeamId, guest.UserId);
        return hasLeft && (!namesSuccessor || former.Rank == Rank.Leader) && seat.UseFarewell(call.Now) ? former.Name : null;
    }

    /// <summary>
    /// Also of a line that has left the log, which games may still show, or of a request: that has its applicant's id, and ends
    /// with the answer.
    /// </summary>
    void Delete()
    {
        var (me, id) = (Me ?? throw NotAllowed(), call.Text("chatId"));
        var line = ChatLine.LogOf(call.Database, TeamId).Find(line => line.Id == id);
        Require(line == null || me.Leads || line.UserId == me.UserId);
        line?.Delete(call.Database);
        var news = new JsonObject { ["chatId"] = id };
        if (line != null || me.Leads)
            TellRoom("deleteChat", news, also: id);
        else
            Reply("deleteChat", news);
    }
}
