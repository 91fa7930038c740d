namespace Cellora.Services;

/// <summary>The connection to a developer's log receiver. Await each operation before the next; none of them throws.</summary>
interface INetworkRequest
{
    /// <summary>Names this device to the receiver.</summary>
    string ClientId { get; }

    /// <summary>Makes sure that a connection stands.</summary>
    Task<bool> Fetch();

    Task<bool> SendMessage(byte[] buffer);

    void Disconnect();
}
