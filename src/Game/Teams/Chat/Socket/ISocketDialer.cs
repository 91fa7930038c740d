namespace Cellora.Teams;

/// <summary>The chat's one way out of the game. Tests put a script here, see <see cref="SocketManager.Dialer"/>.</summary>
interface ISocketDialer
{
    ISocketLink Dial(Uri address, ISocketListener listener);
}
