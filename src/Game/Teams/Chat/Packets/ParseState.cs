/*
 * Cuts one text frame into its pieces, all in the constructor. A single index runs from left to
 * right and each helper moves it past what it has taken, so the assignments must keep the order of
 * the frame. What the payload means is left to the parser.
 */
using System.Globalization;

namespace Cellora.Teams;

/// <summary>The pieces of a frame such as <c>451-/team,12["chat",...]</c>. All but the first digit may be missing.</summary>
sealed class ParseState
{
    readonly string input;
    int index;

    public ParseState(string input)
    {
        this.input = input;
        TransportEvent = (TransportEventType)ToInt(input[index++]);
        // A frame of Engine.IO alone has no digit here: "2probe" reads as Ping, Unknown and the
        // payload "probe".
        SocketIOEvent = (SocketIOEventType)(IsAtDigit ? ToInt(input[index++]) : -1);
        if (SocketIOEvent is SocketIOEventType.BinaryEvent or SocketIOEventType.BinaryAck)
            Attachments = NumberOrZero(TakeUpTo('-'));
        // Without a slash the index stays where it is, and the packet belongs to the root.
        Namespace = input.AsSpan(index).StartsWith('/') ? TakeUpTo(',').ToString() : EventSocket.Root;
        Id = IsAtDigit ? NumberOrZero(TakeDigits()) : IncomingPacket.NoId;
        Payload = input[index..];
    }

    public TransportEventType TransportEvent { get; }

    public SocketIOEventType SocketIOEvent { get; }

    public int Attachments { get; }

    public string Namespace { get; }

    public int Id { get; }

    public string Payload { get; }

    bool IsAtDigit => index < input.Length && char.IsAsciiDigit(input[index]);

    static int ToInt(char letter) => char.IsAsciiDigit(letter) ? letter - '0' : -1;

    /// <summary>
    /// A number that is missing or too large for an int counts as zero, so "45-" announces no
    /// attachments.
    /// </summary>
    static int NumberOrZero(ReadOnlySpan<char> text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>The mark itself is passed over. Without one, all the rest is taken.</summary>
    ReadOnlySpan<char> TakeUpTo(char mark)
    {
        var rest = input.AsSpan(index);
        var length = rest.IndexOf(mark);
        index = length < 0 ? input.Length : index + length + 1;
        return length < 0 ? rest : rest[..length];
    }

    ReadOnlySpan<char> TakeDigits()
    {
        var start = index;
        while (IsAtDigit)
            index++;
        return input.AsSpan(start, index - start);
    }
}
