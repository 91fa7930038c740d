using System.Net;
using System.Net.Sockets;

namespace Cellora.Server;

/// <summary>The listening socket, on this computer only. Callers who come before the server wait in its queue.</summary>
sealed class Door : IDisposable
{
    /// <param name="port">0 takes any free one.</param>
    public Door(int port = 0)
    {
        Socket.Bind(new IPEndPoint(IPAddress.Loopback, port));
        Socket.Listen();
        EndPoint = (IPEndPoint)Socket.LocalEndPoint!;
    }

    public Socket Socket { get; } = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);

    public IPEndPoint EndPoint { get; }

    public string Address => $"http://{EndPoint}";

    public void Dispose() => Socket.Dispose();
}
