namespace Cellora.Teams;

/// <summary>The names under which a socket tells of packets that carry no name themselves.</summary>
static class SocketEventNames
{
    public const string Connect = "connect";
    public const string Disconnect = "disconnect";
    public const string Error = "error";

    public static string Of(TransportEventType transport, SocketIOEventType type) => type switch
    {
        SocketIOEventType.Unknown => transport.ToString().ToLowerInvariant(),
        SocketIOEventType.ConnectError => Error,
        _ => type.ToString().ToLowerInvariant(),
    };

    public static string OfAcknowledgement(int id) => FormattableString.Invariant($"ack {id}");
}
