/*
 * Collects the fields of one message in memory until ToArray hands them out. Each field starts
 * with a header, its number shifted by three bits plus its kind, and everything comes down to
 * Varint and raw bytes.
 */
using System.Text;

namespace Cellora;

/// <summary>
/// Writes a message in the Protocol Buffers format. Zeros can be left out, but then a reader sees the field's default.
/// </summary>
sealed class WireWriter(bool zeros)
{
    readonly MemoryStream written = new();

    public void Number(int field, int value)
    {
        if (value == 0 && !zeros)
            return;
        Varint((ulong)field << 3);
        // A negative number is widened to 64 bits and takes ten bytes; the reader's cast to int
        // restores it.
        Varint((ulong)value);
    }

    public void Flag(int field, bool value) => Number(field, value ? 1 : 0);

    public void Text(int field, string? value)
    {
        if (value != null)
            Bytes(field, Encoding.UTF8.GetBytes(value));
    }

    public void Bytes(int field, byte[]? value)
    {
        // Null leaves the field out, but an empty array is written with length 0.
        if (value == null)
            return;
        Varint((ulong)field << 3 | 2);
        Varint((ulong)value.Length);
        written.Write(value);
    }

    /// <summary>
    /// Serialized on its own first, because its length has to stand before it.
    /// </summary>
    public void Message(int field, IMessage message) => Bytes(field, DataBuilder.Serialize(message, zeros));

    public void Messages(int field, IEnumerable<IMessage> messages)
    {
        foreach (var message in messages)
            Message(field, message);
    }

    public byte[] ToArray() => written.ToArray();

    void Varint(ulong value)
    {
        // Seven bits at a time, lowest first; the high bit says that more follow. 300 becomes AC
        // 02.
        for (; value >= 0x80; value >>= 7)
            written.WriteByte((byte)(value | 0x80));
        written.WriteByte((byte)value);
    }
}
