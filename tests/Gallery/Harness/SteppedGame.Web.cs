using Cellora.Net;

namespace Cellora.Gallery;

// The game's network. Stepped time stands still while real sockets work, or every busy moment would be a time-out.
partial class SteppedGame
{
    readonly List<LoopbackServer> servers = [];

    /// <summary>Every request of the game arrives here.</summary>
    internal ScriptedWeb Web { get; } = new();

    /// <summary>And its chat connection here.</summary>
    internal ScriptedChat Chat { get; } = new();

    /// <summary>A real server on this computer, for as long as this game lives.</summary>
    internal LoopbackServer Listen(Action<LoopbackCall> answer)
    {
        servers.Add(new LoopbackServer(answer));
        return servers[^1];
    }

    void WaitForRequests()
    {
        if (Worker.IsBusy)
            RealWait.Until("the work beside the frames", static () => !Worker.IsBusy);
        if (Web.HasUsedSockets)
            RealWait.Until("the requests in flight", () => SocketTransport.Instance.Open.All(IsHeld));
        if (Chat.IsShakingHands)
            WaitInRealTime(() => !Chat.IsShakingHands);
        if (ownServer != null && !Chat.CatchUp())
            WaitInRealTime(Chat.CatchUp);
    }

    bool IsHeld(NetRequest request) => !request.IsDone && servers.Exists(server => server.Holds(request));
}
