using Cellora.Teams;

namespace Cellora.Game.Tests;

public sealed class SocketIOPacketParserTests : GameTest
{
    readonly SocketIOPacketParser parser = new();
    readonly SocketManager manager;

    public SocketIOPacketParserTests() => manager = new(new("https://chat.test/socket/"), parser, 3);

    [Theory]
    [InlineData("2", 2, -1, "/", -1, "ping", "")]
    [InlineData("3probe", 3, -1, "/", -1, "pong", "probe")]
    [InlineData("""0{"sid":"a"}""", 0, -1, "/", -1, "open", """{"sid":"a"}""")]
    [InlineData("40", 4, 0, "/", -1, "connect", null)]
    [InlineData("40/team", 4, 0, "/team", -1, "connect", null)]
    [InlineData("""42/team,12["say","hi"]""", 4, 2, "/team", 12, "say", null)]
    [InlineData("""42["say","ends in \\"]""", 4, 2, "/", -1, "say", "ends in \\")]
    [InlineData("""437["done"]""", 4, 3, "/", 7, "ack 7", "done")]
    [InlineData("4399999999999[]", 4, 3, "/", 0, "ack 0", null)]
    [InlineData("44go away", 4, 4, "/", -1, "error", "go away")]
    [InlineData("""44{"message":"full"}""", 4, 4, "/", -1, "error", "full")]
    public void A_frame_is_taken_apart(string frame, int transport, int type, string space, int id, string name, string? argument)
    {
        manager.Socket.On("say", (string _) => { });
        manager.Socket.On("ack 7", (string _) => { });
        manager.Socket.On("error", (SocketFailure _) => { });

        var packet = parser.Parse(manager, frame);

        Assert.Equal((transport, type, space), ((int)packet.TransportEvent, (int)packet.SocketIOEvent, packet.Namespace));
        Assert.Equal((id, name, argument), (packet.Id, packet.EventName, packet.DecodedArg?.ToString()));
    }

    [Fact]
    public void Arguments_are_read_as_the_callback_takes_them_and_too_few_are_none()
    {
        manager.Socket.On("all", (ChatType _, EventSocket _, short _, float? _, string _, KickData _, SocketManager _) => { });

        var packet = parser.Parse(manager, """42["all","gift","-12",0.5,34,{"userId":"a"}]""");

        Assert.Equal([ChatType.Gift, manager.Socket, (short)-12, 0.5f, "34", new KickData("a"), manager], packet.DecodedArgs);
        ExpectError("Index");
        Assert.Null(parser.Parse(manager, """42["all","gift",1]""").DecodedArgs);
    }

    [Fact]
    public void A_packet_waits_for_its_own_attachments()
    {
        manager.Socket.On("file", (byte[] _, byte[] _) => { });
        const string Frame = """452-["file",{"_placeholder":true,"num":1},{"_placeholder":true,"num":0}]""";

        IncomingPacket[] early = [Attach(9), parser.Parse(manager, Frame), Attach(8), parser.Parse(manager, Frame), Attach(1)];
        var whole = Attach(2);

        Assert.All(early, static packet => Assert.Same(IncomingPacket.Empty, packet));
        Assert.Equal([[2], [1]], whole.DecodedArgs!.Cast<byte[]>());
        Assert.Same(IncomingPacket.Empty, Attach(3));

        IncomingPacket Attach(byte value) => parser.Parse(manager, new[] { value });
    }

    [Theory]
    [InlineData("")]
    [InlineData("""452000000000-["file"]""")]
    public void A_frame_that_cannot_be_read_is_nothing_and_waits_for_nothing(string frame)
    {
        ExpectError("Exception");
        Assert.Same(IncomingPacket.Empty, parser.Parse(manager, frame));
        Assert.Same(IncomingPacket.Empty, parser.PacketWithAttachment);
    }

    [Theory]
    [InlineData("/", SocketIOEventType.Event, -1, true, """42["kick",{"userId":"a"}]""")]
    [InlineData("/", SocketIOEventType.Event, 12, false, """4212["kick"]""")]
    [InlineData("/team", SocketIOEventType.Event, 12, true, """42/team,12["kick",{"userId":"a"}]""")]
    [InlineData("/team", SocketIOEventType.Connect, -1, false, "40/team")]
    [InlineData("/team", SocketIOEventType.Connect, -1, true, """40/team,{"userId":"a"}""")]
    [InlineData("/", SocketIOEventType.Disconnect, -1, true, "41")]
    [InlineData("/", SocketIOEventType.Ack, 3, false, "433[]")]
    internal void A_packet_is_written(string space, SocketIOEventType type, int id, bool hasArgument, string frame)
    {
        object? argument = hasArgument ? new KickData("a") : null;
        Assert.Equal(new OutgoingPacket(frame), parser.CreateOutgoing(new(manager, space), type, id, "kick", argument));
    }

    [Fact]
    public void Bytes_are_sent_behind_their_packet()
    {
        byte[] bytes = [1, 2];
        var packet = parser.CreateOutgoing(manager.Socket, SocketIOEventType.Event, -1, "file", ["name", bytes]);

        Assert.Equal("""451-["file","name",{"_placeholder":true,"num":0}]""", packet.Payload);
        Assert.Equal([bytes], packet.Attachments);
    }
}
