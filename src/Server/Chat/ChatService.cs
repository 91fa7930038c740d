using System.Net.WebSockets;
using System.Text.Json.Nodes;
using Microsoft.AspNetCore.Http;

namespace Cellora.Server;

/// <summary>
/// A room for each team, over Socket.IO. Events are handled one at a time, and told to others only when they are on the disk: so
/// everybody hears the lines in the order of the log. An event that is refused earns an "error" event, and the connection stays.
/// </summary>
sealed class ChatService : Service
{
    readonly SemaphoreSlim turn = new(1);
    readonly Rooms rooms = new();

    public override string Tables => ChatLine.Table;

    public override void Map(Routes routes) => routes.Map(HttpMethods.Get, "/chat/socket/", context => Serve(routes, context));

    public override void BeforeDeleting(Call call)
    {
        // Also whom they have accepted or kicked out. Worded as the index has it, or all lines would be read while everybody waits.
        const string OwnLines =
            "FROM chat_lines WHERE user_id = $1 OR (substr(id, -24) = $1 AND sub_type IN ('accept', 'kicked'))";
        var lines = call.Database.Rows(
            $"SELECT team_id, id {OwnLines} UNION SELECT team_id, $1 FROM team_applicants WHERE user_id = $1",
            static row => (TeamId: row.GetString(0), Id: row.GetString(1)), call.UserId);
        call.Database.Execute($"DELETE {OwnLines}", call.UserId);
        foreach (var team in lines.GroupBy(static line => line.TeamId, static line => line.Id))
            Tell(call, team.Key, "deleteChat", team.Select(static id => new JsonObject { ["chatId"] = id }));
    }

    /// <summary>
    /// For what changes in a team without a chat event: its members' open games hear of it when the call is on the disk.
    /// </summary>
    public void Tell(Call call, string teamId, string name, IEnumerable<JsonObject> data)
    {
        var members = RoomMember.AllOf(call.Database, teamId);
        var frames = data.Select(each => SocketFrames.OfEvent(name, each)).ToList();
        call.Afterwards.Add(async () =>
        {
            await turn.WaitAsync();
            foreach (var seat in rooms.SeatsIn(teamId).Where(seat => members.ContainsKey(seat.Guest.UserId)))
                frames.ForEach(seat.Guest.Peer.Send);
            turn.Release();
        });
    }

    async Task Serve(Routes routes, HttpContext context)
    {
        if (!context.WebSockets.IsWebSocketRequest || context.Request.Query["EIO"] != "4")
            throw Refusal.Malformed("the chat speaks Engine.IO 4 over a web socket");

        using var socket = await Accept(context);
        using var unread = routes.Backlog.Open(socket.Abort);
        using var peer = new SocketPeer(socket, unread, routes.Options.ChatPingInterval, routes.Stopping);
        var guest = new Guest(peer);
        try
        {
            await peer.Run(
                turn,
                () => peer.Send(SocketFrames.OfEvent("requestInfo", new JsonObject { ["cid"] = peer.Id })),
                (name, argument) => Handle(routes, guest, name, argument));
        }
        finally
        {
            await turn.WaitAsync();
            rooms.LeaveAll(guest);
            turn.Release();
        }
    }

    static async Task<WebSocket> Accept(HttpContext context)
    {
        try
        {
            return await context.WebSockets.AcceptWebSocketAsync();
        }
        catch (InvalidOperationException) // the web server has as many as it may
        {
            throw new Refusal("too many chats", StatusCodes.Status429TooManyRequests);
        }
    }

    async Task Handle(Routes routes, Guest guest, string name, string argument)
    {
        try
        {
            var call = new Call(routes.Database, routes.Options.Time, authorization: null, argument);
            foreach (var (listener, frame) in await routes.Database.Transact(() => Answer(call, guest, name)))
                listener.Peer.Send(frame);
        }
        catch (Refusal refusal)
        {
            guest.Peer.Send(SocketFrames.OfError(refusal.Message));
        }
    }

    List<(Guest, byte[])> Answer(Call call, Guest guest, string name)
    {
        if (name == "responseInfo")
        {
            Identify(call, guest);
            return [];
        }
        if (Secrets.OwnerOfToken(call.Database, guest.Token) != guest.UserId)
            throw new Refusal("not registered");
        return new RoomVisit(call, guest, rooms).Do(name);
    }

    /// <summary>A connection stays with its first player: its seats remember what that one may do.</summary>
    static void Identify(Call call, Guest guest)
    {
        var (userId, token) = (call.Text("userId"), call.Text("accessToken"));
        if (Secrets.OwnerOfToken(call.Database, token) != userId || (guest.UserId != "" && guest.UserId != userId))
            throw new Refusal("not that player");
        (guest.UserId, guest.Token) = (userId, token);
    }
}
