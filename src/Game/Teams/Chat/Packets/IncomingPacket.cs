namespace Cellora.Teams;

/// <summary>A frame as it was understood.</summary>
sealed record IncomingPacket(TransportEventType TransportEvent, SocketIOEventType SocketIOEvent, string? Namespace, int Id)
{
    public const int NoId = -1;

    /// <summary>Nothing to act on: the frame was damaged, or the packet still waits for its attachments.</summary>
    public static readonly IncomingPacket Empty = new(TransportEventType.Unknown, SocketIOEventType.Unknown, null, NoId);

    public int AttachmentCount { get; init; }

    public List<ArraySegment<byte>>? Attachments { get; init; }

    public string? EventName { get; init; } = SocketEventNames.Of(TransportEvent, SocketIOEvent);

    /// <summary>The only argument. In a frame of Engine.IO, and until the attachments are there: the payload's text.</summary>
    public object? DecodedArg { get; init; }

    /// <summary>Two arguments or more.</summary>
    public object?[]? DecodedArgs { get; init; }
}
