using Cellora.Teams;

namespace Cellora.Gallery;

/// <summary>Stands between the game and a real link, to see when the greetings are over and when all is answered.</summary>
sealed class WatchedLink : ISocketLink, ISocketListener
{
    /// <summary>Our server answers in order, and refuses this in words that nothing else earns.</summary>
    const string Probe = """42["responseInfo",{"accessToken":0,"userId":0}]""";
    const string Refusal = "userId is no text";

    readonly ISocketListener listener;
    readonly WebSocketLink link;
    bool hasSent;
    bool isProbing;
    bool isOver;

    public WatchedLink(Uri address, ISocketListener listener) => (this.listener, link) = (listener, new(address, this));

    public bool IsSettled { get; private set; }

    public bool CatchUp()
    {
        if (hasSent && !isProbing)
        {
            (hasSent, isProbing) = (false, true);
            link.Send(new(Probe));
        }
        return isOver || !isProbing;
    }

    /// <summary>The next <see cref="CatchUp"/> also waits for what others have said so far.</summary>
    public void ExpectNews() => hasSent = true;

    /// <summary>The connection breaks.</summary>
    public void Cut()
    {
        if (isOver)
            return;
        Close();
        listener.OnLost("The test has cut the connection.");
    }

    public void Send(OutgoingPacket packet)
    {
        hasSent = true;
        link.Send(packet);
    }

    public void Close()
    {
        IsSettled = isOver = true;
        link.Close();
    }

    public void OnText(string text)
    {
        IsSettled |= text.StartsWith("42", StringComparison.Ordinal);
        if (isProbing && text.Contains(Refusal, StringComparison.Ordinal))
            isProbing = false;
        else
            listener.OnText(text);
    }

    public void OnBinary(byte[] bytes) => listener.OnBinary(bytes);

    public void OnLost(string reason)
    {
        isOver = true;
        listener.OnLost(reason);
    }
}
