using System.Text;

namespace Cellora;

/// <summary>
/// Reads a message in the Protocol Buffers format. By hand, because a general serializer spends more time on building its
/// model at every start of the game than this one on the whole catalogue.
/// </summary>
ref struct WireReader(ReadOnlySpan<byte> message)
{
    const int Varint = 0, Fixed64 = 1, Length = 2, Fixed32 = 5;
    const int LongestVarint = 10;

    ReadOnlySpan<byte> rest = message;
    uint header;

    /// <summary>Goes to the next field; false at the end of the message.</summary>
    public bool Next(out int field)
    {
        field = 0;
        if (rest.IsEmpty)
            return false;
        header = (uint)ReadVarint();
        field = (int)(header >> 3);
        return field > 0 ? true : throw Broken("has a field without number");
    }

    public int Number() => (int)ReadValue();

    public bool Flag() => ReadValue() switch
    {
        0 => false,
        1 => true,
        _ => throw Broken("has a flag that is neither on nor off"),
    };

    public string Text() => Encoding.UTF8.GetString(ReadBytes());

    /// <summary>Bytes of a field go on where an earlier part of it ended.</summary>
    public byte[] Bytes(byte[]? before = null) => before == null ? ReadBytes().ToArray() : [.. before, .. ReadBytes()];

    public T Message<T>(T message) where T : IMessage
    {
        message.Read(new(ReadBytes()));
        return message;
    }

    /// <summary>Appends the run of messages that begins here.</summary>
    public T[] Messages<T>(T[] before) where T : IMessage, new()
    {
        var all = WithRoomForRun(before);
        var next = before.Length;
        do
            all[next++] = Message(new T());
        while (NextInRun());
        return all;
    }

    /// <summary>Appends the run of byte arrays that begins here.</summary>
    public byte[][] Lists(byte[][] before)
    {
        var all = WithRoomForRun(before);
        var next = before.Length;
        do
            all[next++] = Bytes();
        while (NextInRun());
        return all;
    }

    /// <summary>Passes over a field that this version of the game doesn't know.</summary>
    public void Skip()
    {
        switch (header & 7)
        {
            case Varint: ReadVarint(); break;
            case Fixed64: Take(8); break;
            case Length: ReadBytes(); break;
            case Fixed32: Take(4); break;
            default: throw Broken("has a field of an unknown kind");
        }
    }

    /// <summary>Counts first: fresh memory is the dearest part of loading, and lists that grow would waste much of it.</summary>
    readonly T[] WithRoomForRun<T>(T[] items)
    {
        var ahead = this;
        var count = items.Length;
        do
        {
            ahead.ReadBytes();
            count++;
        }
        while (ahead.NextInRun());
        Array.Resize(ref items, count);
        return items;
    }

    bool NextInRun()
    {
        var here = rest;
        if (!rest.IsEmpty && (uint)ReadVarint() == header)
            return true;
        rest = here;
        return false;
    }

    readonly void Expect(uint kind)
    {
        if ((header & 7) != kind)
            throw Broken($"has a field {header >> 3} of the wrong kind");
    }

    ulong ReadValue()
    {
        Expect(Varint);
        return ReadVarint();
    }

    ReadOnlySpan<byte> ReadBytes()
    {
        Expect(Length);
        return Take(ReadVarint());
    }

    ulong ReadVarint()
    {
        ulong value = 0;
        for (var i = 0; i < LongestVarint && i < rest.Length; i++)
        {
            value |= (ulong)(rest[i] & 0x7F) << (7 * i);
            if (rest[i] < 0x80)
            {
                rest = rest[(i + 1)..];
                return value;
            }
        }
        throw Broken("has a number without end");
    }

    ReadOnlySpan<byte> Take(ulong count)
    {
        if (count > (ulong)rest.Length)
            throw Broken("ends too early");
        var taken = rest[..(int)count];
        rest = rest[(int)count..];
        return taken;
    }

    static InvalidDataException Broken(string how) => new("The level catalogue " + how + ".");
}
