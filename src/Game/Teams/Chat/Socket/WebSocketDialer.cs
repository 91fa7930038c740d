/*
 * Opens each link to the chat server as a new WebSocketLink.
 */
namespace Cellora.Teams;

/// <summary>The real network.</summary>
sealed class WebSocketDialer : ISocketDialer
{
    public ISocketLink Dial(Uri address, ISocketListener listener) => new WebSocketLink(address, listener);
}
