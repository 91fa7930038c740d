using System.Net;
using Cellora.Net;
using Cellora.Teams;

namespace Cellora.Gallery;

/// <summary>
/// The way to a real server, as good or bad as it is told to be. Calls go one at a time while the frames stand still, so that
/// their answers come in the same order in every run.
/// </summary>
sealed class FickleNetwork : INetTransport, ISocketDialer
{
    const float SlowSeconds = 2.5f;

    readonly ScriptedWeb elsewhere = new();
    readonly ScriptedChat noChat = new();
    WatchedLink? chat;
    (NetRequest Request, int Others)? late;

    public ServerHealth Health { get; private set; }

    /// <summary>After those that are spared, the next call of such an address meets another health than all the others.</summary>
    public (string Part, ServerHealth Health, int Spared)? NextTrouble { get; set; }

    /// <summary>An unheard call reaches the server only after so many others.</summary>
    public int Lateness { get; set; }

    /// <summary>A request to delete an account has reached the server.</summary>
    public bool HasDeleted { get; private set; }

    bool HasChat => Health is ServerHealth.Up or ServerHealth.Slow;

    /// <summary>At each start of the game.</summary>
    public void Connect()
    {
        (NetRequest.Transport, SocketManager.Dialer, chat) = (this, this, null);
        Become(Health);
    }

    public void Become(ServerHealth health)
    {
        (Health, Device.IsOnline) = (health, health != ServerHealth.OutOfReach);
        noChat.Manner = health is ServerHealth.Silent or ServerHealth.Unheard ? ChatManner.Silent : ChatManner.Refusing;
        if (HasChat)
            return;
        chat?.Cut();
        chat = null;
    }

    /// <summary>Waits until the chat's server has answered all that the game has sent.</summary>
    /// <param name="hasNews">Somebody else has written: that is waited for too.</param>
    public void CatchUp(bool hasNews = false)
    {
        if (hasNews)
            chat?.ExpectNews();
        RealWait.Until("the chat", () =>
        {
            if (chat is null || chat.IsSettled && chat.CatchUp())
                return true;
            Frames.RunPosted();
            return false;
        });
    }

    public void Start(NetRequest request)
    {
        var health = HealthFor(request);
        if (!request.Address!.IsLoopback)
            elsewhere.Start(request);
        else if (health == ServerHealth.Up)
            Send(request);
        else if (health == ServerHealth.Slow)
            SendLate(request).Forget();
        else if (health == ServerHealth.Unheard)
            SendUnheard(request);
        else if (health == ServerHealth.Refusing)
            Frames.Post(() => request.Finish(ScriptedWeb.Reply("<html>Bad gateway</html>", 502)));
        else if (health != ServerHealth.Silent)
            Frames.Post(() => request.Fail("Connection refused"));
    }

    public Task<IPAddress[]> Resolve(string hostName) => elsewhere.Resolve(hostName);

    public Task<int> Ping(IPAddress address, float seconds) => elsewhere.Ping(address, seconds);

    public ISocketLink Dial(Uri address, ISocketListener listener) =>
        HasChat ? chat = new(address, listener) : noChat.Dial(new("wss://server.test"), listener);

    ServerHealth HealthFor(NetRequest request)
    {
        if (NextTrouble is not var (part, health, spared) || !request.Url.Contains(part, StringComparison.Ordinal))
            return Health;
        NextTrouble = spared > 0 ? (part, health, spared - 1) : null;
        return spared > 0 ? Health : health;
    }

    void Send(NetRequest request)
    {
        HasDeleted |= request.Url.EndsWith("/DeleteId", StringComparison.Ordinal);
        SocketTransport.Instance.Start(request);
        RealWait.Until(request.Url, static () => SocketTransport.Instance.Open.Count == 0);
        if (late is not var (delayed, others))
            return;
        late = others > 1 ? (delayed, others - 1) : null;
        if (late is null)
            Send(delayed);
    }

    async Task SendLate(NetRequest request)
    {
        await Frames.DelayUnscaled(SlowSeconds);
        if (!request.IsDone)
            Send(request);
    }

    void SendUnheard(NetRequest request)
    {
        var copy = new NetRequest(request.Method.Method, request.Url) { Body = request.Body };
        copy.SetHeaders(request.Headers);
        if (Lateness > 0)
            late = (copy, Lateness);
        else
            Send(copy);
        Frames.Post(() => request.Fail("Connection reset"));
    }
}
