namespace Cellora.Teams;

/// <summary>Turns frames into packets and back, for one <see cref="SocketManager"/>.</summary>
interface IPacketParser
{
    IncomingPacket Parse(SocketManager manager, string text);

    /// <summary>The next attachment of the packet that waits. The last one brings that packet.</summary>
    IncomingPacket Parse(SocketManager manager, ArraySegment<byte> data, TransportEventType transportEvent = default);

    IncomingPacket MergeAttachments(SocketManager manager, IncomingPacket packet);

    OutgoingPacket CreateOutgoing(TransportEventType transportEvent, string? payload);

    OutgoingPacket CreateOutgoing(EventSocket socket, SocketIOEventType type, int id, string? name, object? arg);

    /// <param name="args">Byte arrays in it are replaced by their placeholders.</param>
    OutgoingPacket CreateOutgoing(EventSocket socket, SocketIOEventType type, int id, string? name, object?[]? args);
}
