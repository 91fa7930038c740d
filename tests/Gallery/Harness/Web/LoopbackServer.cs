using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using Cellora.Net;

namespace Cellora.Gallery;

/// <summary>
/// A real listener on a free port, bare enough to answer badly. Its handler runs on a pool thread, so it asserts nothing: the
/// test looks at <see cref="Calls"/>. A call that the handler leaves open is held, and stepped time goes on over it.
/// </summary>
sealed class LoopbackServer : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly ConcurrentQueue<LoopbackCall> calls = [];
    readonly Action<LoopbackCall> answer;

    public LoopbackServer(Action<LoopbackCall> answer)
    {
        this.answer = answer;
        listener.Start();
        Address = $"http://{listener.LocalEndpoint}";
        _ = Task.Run(Accept);
    }

    /// <summary>Without a slash at its end.</summary>
    public string Address { get; }

    public IReadOnlyList<LoopbackCall> Calls => [.. calls];

    public bool Holds(NetRequest request) => calls.Any(call => call.IsHeld && call.Is(request));

    public void Dispose()
    {
        listener.Dispose();
        foreach (var call in calls)
            call.Close();
    }

    /// <summary>Ends by the failure that stopping the listener causes.</summary>
    async Task Accept()
    {
        while (true)
            _ = Serve(await listener.AcceptSocketAsync());
    }

    async Task Serve(Socket socket)
    {
        await Task.Yield();
        var call = await LoopbackCall.Read(socket);
        calls.Enqueue(call);
        await call.Serve(answer);
    }
}
