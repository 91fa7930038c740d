using System.Text.Json;
using System.Text.Json.Nodes;

namespace Cellora.Server;

/// <summary>One event of a known player in one team's room: what they may do, and who is to hear of it.</summary>
sealed partial class RoomVisit
{
    readonly List<(Guest, byte[])> news = [];
    readonly Call call;
    readonly Guest guest;
    readonly Rooms rooms;

    public RoomVisit(Call call, Guest guest, Rooms rooms) => (this.call, this.guest, this.rooms) = (call, guest, rooms);

    string TeamId => field ??= call.Text("teamId");

    Dictionary<string, RoomMember> Members => field ??= RoomMember.AllOf(call.Database, TeamId);

    /// <summary>Nothing when the guest is no member.</summary>
    RoomMember? Me => Members.GetValueOrDefault(guest.UserId);

    bool IsApplicant => Roster.RankOf(call.Database, TeamId, guest.UserId) == Rank.Awaiting;

    /// <returns>The frames to send, and to whom.</returns>
    public List<(Guest, byte[])> Do(string name)
    {
        Action act = name switch
        {
            "enterTeamChat" => Enter,
            "leaveTeamChat" => Leave,
            "chatlog" => ReadLog,
            "chat" => Post,
            "deleteChat" => Delete,
            "kick" => Kick,
            "joinPrivateTeamResult" => AnswerApplicant,
            _ => throw new Refusal("no such event"),
        };
        act();
        return news;
    }

    /// <summary>A stranger gets a seat too, and hears nothing on it: games don't enter again when they join later.</summary>
    void Enter()
    {
        rooms.Enter(guest, TeamId).See(Me, call.Now);
        Reply("enterTeamResult", new JsonObject { ["result"] = Me != null || IsApplicant });

        // Kicked while their connection was down, they still believe that this is their team.
        if (Roster.IsBarred(call.Database, TeamId, guest.UserId) && Roster.TeamOf(call.Database, guest.UserId) == null)
            Reply("kick", new JsonObject { ["userId"] = guest.UserId });
    }

    void Leave() => Reply("leaveTeamResult", new JsonObject { ["result"] = rooms.Leave(guest, TeamId) });

    /// <summary>Open requests stand last, where a leader looks first.</summary>
    void ReadLog()
    {
        Require(Me != null);
        var lines = ChatLine.LogOf(call.Database, TeamId).Concat(ChatLine.RequestsTo(call.Database, TeamId, call.Now));
        Reply("chatlog", new JsonArray([.. lines.Select(static line => line.ToJson())]));
    }

    /// <summary>Only spreads the word: the team service has done the kicking.</summary>
    void Kick()
    {
        var userId = call.Text("userId");
        Require(Me is { Leads: true } && Roster.IsBarred(call.Database, TeamId, userId));
        guest.Subject = userId;

        // The event names no team, so it must not reach a game that has joined another one since.
        var hasNoTeam = Roster.TeamOf(call.Database, userId) == null;
        TellRoom("kick", new JsonObject { ["userId"] = userId }, also: hasNoTeam ? userId : null);
        foreach (var kicked in GuestsOf(userId))
            rooms.Leave(kicked, TeamId);
    }

    /// <summary>The applicant hears what the roster says. An answer that says otherwise is refused.</summary>
    void AnswerApplicant()
    {
        var userId = call.Text("requestUserId");
        var isAccepted = call.Json.TryGetProperty("result", out var result) && result.ValueKind == JsonValueKind.True;
        Require(Me is { Leads: true } && isAccepted == Members.ContainsKey(userId));
        var frame = SocketFrames.OfEvent("joinPrivateTeamResult", new JsonObject
        {
            ["teamId"] = TeamId,
            ["result"] = isAccepted,
            ["requestUserId"] = userId,
        });
        news.AddRange(GuestsOf(userId).Select(applicant => (applicant, frame)));
    }

    List<Guest> GuestsOf(string userId) =>
        [.. rooms.SeatsIn(TeamId).Select(static seat => seat.Guest).Where(other => other.UserId == userId)];

    void Reply(string name, JsonNode data) => news.Add((guest, SocketFrames.OfEvent(name, data)));

    /// <param name="also">Somebody who is no member, but whom it is about.</param>
    void TellRoom(string name, JsonNode data, string? also = null)
    {
        var frame = SocketFrames.OfEvent(name, data);
        foreach (var seat in rooms.SeatsIn(TeamId))
        {
            var member = Members.GetValueOrDefault(seat.Guest.UserId);
            seat.See(member, call.Now);
            if (member != null || (seat.Guest.UserId == also && seat.Guest != guest))
                news.Add((seat.Guest, frame));
        }
    }

    static void Require(bool isAllowed)
    {
        if (!isAllowed)
            throw NotAllowed();
    }

    static Refusal NotAllowed() => new("not authorized");
}
