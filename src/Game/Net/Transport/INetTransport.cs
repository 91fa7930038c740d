using System.Net;

namespace Cellora.Net;

/// <summary>
/// The one way out of the game for requests. Tests put scripted answers here, see <see cref="NetRequest.Transport"/>.
/// </summary>
interface INetTransport
{
    /// <summary>Loads, on another thread and once, the code that the first request would wait for. Nothing is sent.</summary>
    Task WarmUp() => Task.CompletedTask;

    /// <summary>Returns at once, and ends the request on the main thread in a later frame.</summary>
    void Start(NetRequest request);

    Task<IPAddress[]> Resolve(string hostName);

    /// <summary>Milliseconds until the echo, or -1 without one.</summary>
    Task<int> Ping(IPAddress address, float seconds);
}
