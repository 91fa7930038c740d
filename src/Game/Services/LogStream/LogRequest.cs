using System.Net;
using System.Net.Sockets;
using Cellora.Net;

namespace Cellora.Services;

/// <summary>Plain TCP to the receiver that a link names. Anybody can write one, so nothing leaves the local network.</summary>
sealed class LogRequest : INetworkRequest
{
    static readonly TimeSpan longestConnect = TimeSpan.FromSeconds(5);
    static readonly IPNetwork[] privateNetworks =
        [.. new[] { "10.0.0.0/8", "172.16.0.0/12", "192.168.0.0/16", "fc00::/7" }.Select(IPNetwork.Parse)];

    string ip = "";
    int port;
    TcpClient? client;

    public string ClientId { get; private set; } = "";

    string Endpoint => FormattableString.Invariant($"{ip}:{port}");

    public static bool IsNearby(IPAddress address) =>
        IPAddress.IsLoopback(address) || Array.Exists(privateNetworks, network => network.Contains(address));

    public async Task<bool> Fetch()
    {
        if (!LoadSaveData())
            return false;
        if (client is { Connected: true })
        {
            Log("Reusing the existing connection.");
            return true;
        }

        Log($"Connecting to the server: {Endpoint} and {ClientId}");
        try
        {
            await Connect();
            Log($"Connected to the server: {Endpoint} and {ClientId}");
            return true;
        }
        catch (Exception exception)
        {
            Log($"Exception while connecting the client: {exception.Message}");
            return false;
        }
    }

    public async Task<bool> SendMessage(byte[] buffer)
    {
        if (client is not { Connected: true } && !await Fetch())
            return false;
        try
        {
            await client!.GetStream().WriteAsync(buffer);
            return true;
        }
        catch (Exception exception)
        {
            Log(exception switch
            {
                SocketException or { InnerException: SocketException } => "Socket exception: ",
                ObjectDisposedException => "Access to a closed stream: ",
                _ => "Sending the log failed: ",
            } + exception.Message);
            return false;
        }
    }

    public void Disconnect()
    {
        if (client == null)
            return;
        client.Dispose();
        client = null;
        Log("Remote log client disconnected");
    }

    static void Log(string message) => Engine.Log.Info($"[LogRequest] {message}");

    /// <summary>To the very addresses that were checked: asked again, a name could mean others.</summary>
    async Task Connect()
    {
        client?.Dispose();
        var opening = client = new TcpClient();
        var addresses = IPAddress.TryParse(ip, out var address) ? [address] : await NetRequest.Transport.Resolve(ip);
        if (Array.FindAll(addresses, IsNearby) is not { Length: > 0 } nearby)
            throw new InvalidOperationException($"'{ip}' is neither this computer nor in a private network.");

        using var limit = new CancellationTokenSource(longestConnect);
        await opening.ConnectAsync(nearby, port, limit.Token);
    }

    bool LoadSaveData()
    {
        var storedIp = Preferences.GetText(RemoteLogKey.IP.GetKey())!;
        var storedPort = Preferences.GetInt(RemoteLogKey.Port.GetKey());
        var storedId = Preferences.GetText(RemoteLogKey.ClientID.GetKey())!;
        if (storedIp == "" || storedPort == 0 || storedId == "")
        {
            Log("There is no connection information. Set IP, Port and ID through a deep link.");
            return false;
        }

        (ip, port, ClientId) = (storedIp, storedPort, storedId);
        Log($"Loaded the stored IP and Port: {Endpoint}, {ClientId}");
        return true;
    }
}
