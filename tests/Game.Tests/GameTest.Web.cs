using Cellora.Net;

namespace Cellora.Game.Tests;

// The network of a test. Stepped time stands still while real sockets work, or every busy moment would be a time-out.
partial class GameTest
{
    readonly List<LoopbackServer> servers = [];

    /// <summary>Every request of the game arrives here.</summary>
    internal ScriptedWeb Web { get; } = new();

    /// <summary>A real server on this computer, until the end of the test.</summary>
    internal LoopbackServer Listen(Action<LoopbackCall> answer)
    {
        servers.Add(new LoopbackServer(answer));
        return servers[^1];
    }

    /// <summary>Steps until the task has ended, for a minute of stepped time at most, and gives its result.</summary>
    protected T Await<T>(Task<T> task)
    {
        Await((Task)task);
        return task.GetAwaiter().GetResult();
    }

    protected void Await(Task task)
    {
        for (var frame = 0; frame < 1200 && !task.IsCompleted; frame++)
            Step(0.05f);
        Assert.True(task.IsCompleted, "The task has not ended in a minute of stepped time.");
        task.GetAwaiter().GetResult();
    }

    /// <summary>For sockets other than HTTP: steps frames without any length until their news has arrived.</summary>
    protected void WaitForSockets(Func<bool> hasArrived) => RealWait.Until("news from a socket", () =>
    {
        Step(0);
        return hasArrived();
    });

    void StartWeb()
    {
        NetRequest.Transport = Web;
        Device.IsOnline = true;
    }

    void WaitForRequests()
    {
        if (Web.HasUsedSockets)
            RealWait.Until("the requests in flight", () => SocketTransport.Instance.Open.All(IsHeld));
    }

    bool IsHeld(NetRequest request) => !request.IsDone && servers.Exists(server => server.Holds(request));

    void StopWeb() => servers.ForEach(server => server.Dispose());
}
