namespace Cellora.Teams;

/// <summary>One connection that carries frames. It answers the server's pings by itself, and ends when they stay away.</summary>
interface ISocketLink
{
    /// <summary>Returns at once. Frames go out in the order of the calls.</summary>
    void Send(OutgoingPacket packet);

    /// <summary>What was sent before still goes out. The listener hears nothing more.</summary>
    void Close();
}
