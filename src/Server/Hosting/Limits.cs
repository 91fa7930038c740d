namespace Cellora.Server;

/// <summary>How much callers may send, and leave with us.</summary>
static class Limits
{
    /// <summary>Bytes of the largest body, a player's whole progress, as it is sent and again when it is unpacked.</summary>
    public const int Body = 4 << 20;

    /// <summary>The same for any other call.</summary>
    public const int SmallBody = 64 << 10;

    /// <summary>The same for a caller who has shown no token: an id and a password.</summary>
    public const int StrangersBody = 8 << 10;

    /// <summary>Fields of a web form: a player's progress has one for each piece.</summary>
    public const int Fields = 2100;

    /// <summary>Bytes of all bodies, answers and chat lines that wait for their callers.</summary>
    public const int Backlog = 32 << 20;

    /// <summary>Connections at a time, and as many chats. More would use up the files that the game around us may open.</summary>
    public const int Connections = 400;

    /// <summary>Bytes of a frame that a game sends to the chat.</summary>
    public const int ChatFrame = 64 << 10;

    /// <summary>Letters of a text field, unless its service allows more.</summary>
    public const int Text = 256;
}
