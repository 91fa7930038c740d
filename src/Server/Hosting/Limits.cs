namespace Cellora.Server;

/// <summary>How much a caller may send.</summary>
static class Limits
{
    /// <summary>Bytes of a request's body, as it is sent and again when it is unpacked.</summary>
    public const int Body = 4 << 20;

    /// <summary>The same for who has shown no token: an id and a password.</summary>
    public const int StrangersBody = 8 << 10;

    /// <summary>Bytes of a frame that a game sends to the chat.</summary>
    public const int ChatFrame = 64 << 10;

    /// <summary>Letters of a text field, unless its service allows more.</summary>
    public const int Text = 256;
}
