using System.Globalization;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Cellora.Net;

namespace Cellora.Gallery;

/// <summary>One request as it came over the wire, and the way to answer it.</summary>
sealed class LoopbackCall(Socket socket, string method, string target, Dictionary<string, string> headers, byte[] body)
{
    readonly int port = ((IPEndPoint)socket.LocalEndPoint!).Port;
    volatile bool isServed;
    volatile bool isClosed;

    public string Method => method;

    /// <summary>Path and query, letter for letter.</summary>
    public string Target => target;

    public Dictionary<string, string> Headers => headers;

    public byte[] Body => body;

    public string Text => Encoding.UTF8.GetString(body);

    public bool IsHeld => isServed && !isClosed;

    /// <summary>By either side.</summary>
    public bool IsClosed => isClosed;

    public static async Task<LoopbackCall> Read(Socket socket)
    {
        await using var stream = new NetworkStream(socket);
        var (head, next) = ("", new byte[1]);
        while (!head.EndsWith("\r\n\r\n", StringComparison.Ordinal))
        {
            await stream.ReadExactlyAsync(next);
            head += (char)next[0];
        }

        var lines = head.Split("\r\n", StringSplitOptions.RemoveEmptyEntries);
        var headers = lines[1..].Select(line => line.Split(':', 2))
            .ToDictionary(pair => pair[0], pair => pair[1].Trim(), StringComparer.OrdinalIgnoreCase);
        var body = new byte[int.Parse(headers.GetValueOrDefault("Content-Length", "0"), CultureInfo.InvariantCulture)];
        await stream.ReadExactlyAsync(body);
        var first = lines[0].Split(' ');
        return new LoopbackCall(socket, first[0], first[1], headers, body);
    }

    public bool Is(NetRequest request) => request.Address!.Port == port && request.Address.PathAndQuery == target;

    /// <summary>A whole, proper answer.</summary>
    public void Answer(string text, int status = 200, params (string name, string value)[] with)
    {
        var lines = string.Concat(with.Select(header => $"{header.name}: {header.value}\r\n"));
        Write($"HTTP/1.1 {status} X\r\nConnection: close\r\nContent-Length: {Encoding.UTF8.GetByteCount(text)}\r\n{lines}\r\n");
        Write(method == "HEAD" ? "" : text);
        Close();
    }

    /// <summary>Any bytes, proper or not.</summary>
    public void Write(string text) => socket.Send(Encoding.UTF8.GetBytes(text));

    /// <summary>From the test: a piece of a held answer's body, which has reached the game when this returns.</summary>
    public void Drip(string text)
    {
        var request = SocketTransport.Instance.Open.Single(Is);
        var before = request.DownloadProgress;
        Write(text);
        RealWait.Until("a piece of the answer", () => request.DownloadProgress != before);
    }

    public void Close()
    {
        if (Interlocked.Exchange(ref isClosed, true))
            return;
        using (socket)
        {
            try { socket.Shutdown(SocketShutdown.Send); } // or the game would see a reset, not the end of the answer
            catch (SocketException) { /* the game has hung up first */ }
        }
    }

    public async Task Serve(Action<LoopbackCall> answer)
    {
        try
        {
            answer(this);
            isServed = true;
            await socket.ReceiveAsync(new byte[1]); // returns when the game hangs up
        }
        finally
        {
            Close();
        }
    }
}
