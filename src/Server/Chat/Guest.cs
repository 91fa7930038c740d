namespace Cellora.Server;

/// <summary>One connection to the chat. A player may have several.</summary>
sealed class Guest(SocketPeer peer)
{
    public SocketPeer Peer { get; } = peer;

    /// <summary>Empty until they have shown a token.</summary>
    public string UserId { get; set; } = "";

    /// <summary>Checked again at every event: the account may have been deleted since.</summary>
    public string Token { get; set; } = "";

    /// <summary>Whom they have last accepted or kicked, as a leader. The line that follows says so with nothing but a name.</summary>
    public string Subject { get; set; } = "";

    /// <summary>By the team's id.</summary>
    public Dictionary<string, Seat> Seats { get; } = [];
}
