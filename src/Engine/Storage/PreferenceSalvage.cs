using System.Buffers.Binary;
using System.Text;
using System.Text.Unicode;

namespace Cellora.Engine;

/// <summary>
/// Reads the rows of a preference file straight from its pages, by the file format that SQLite documents. The database itself
/// gives up at the first broken page, and opens nothing where it cannot write; this needs neither a whole file nor any room.
/// </summary>
sealed class PreferenceSalvage
{
    public const int PageSize = 4096;

    // The table has no row ids, so it is stored like an index: there are rows on its inner pages too.
    const byte InnerPage = 2;
    const byte LeafPage = 10;

    // Of a longer row only a part lies on its page, and the rest on a chain of others.
    const int MostOnPage = (PageSize - 12) * 64 / 255 - 23;
    const int LeastOnPage = (PageSize - 12) * 32 / 255 - 23;

    const int JournalHead = 32;
    const int FrameHead = 24;

    readonly Dictionary<int, byte[]> pages = [];

    /// <summary>Adds every row that is whole. Throws when the file cannot be read at all.</summary>
    public static void Read(string path, Dictionary<string, object> values)
    {
        var salvage = new PreferenceSalvage();
        foreach (var page in BytesOf(path).Chunk(PageSize))
            salvage.pages[salvage.pages.Count + 1] = page;
        salvage.AddJournal(BytesOf(path + "-wal"));
        foreach (var page in salvage.pages.Values)
            salvage.ReadPage(page, values);
    }

    static byte[] BytesOf(string path)
    {
        try
        {
            using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
            var bytes = new byte[file.Length];
            file.ReadExactly(bytes);
            return bytes;
        }
        catch (Exception exception) when (exception is FileNotFoundException or DirectoryNotFoundException)
        {
            return [];
        }
    }

    /// <summary>The latest saves are newer copies of pages in a second file. An unfinished save doesn't count.</summary>
    void AddJournal(ReadOnlySpan<byte> journal)
    {
        var pending = new List<(int Number, byte[] Page)>();
        for (var at = JournalHead; at + FrameHead + PageSize <= journal.Length; at += FrameHead + PageSize)
        {
            var frame = journal[at..];
            if (!frame[8..16].SequenceEqual(journal[16..24]))
                continue; // another salt: left over from before the journal began anew
            pending.Add((BinaryPrimitives.ReadInt32BigEndian(frame), frame.Slice(FrameHead, PageSize).ToArray()));
            if (BinaryPrimitives.ReadInt32BigEndian(frame[4..]) == 0)
                continue;
            pending.ForEach(copy => pages[copy.Number] = copy.Page);
            pending.Clear();
        }
    }

    void ReadPage(byte[] page, Dictionary<string, object> values)
    {
        if (page.Length < PageSize || page[0] is not (InnerPage or LeafPage))
            return;
        var (list, beforeRow) = page[0] == InnerPage ? (12, 4) : (8, 0);
        var end = Math.Min(list + 2 * BinaryPrimitives.ReadUInt16BigEndian(page.AsSpan(3)), PageSize);
        for (var at = list; at < end; at += 2)
            try
            {
                var start = BinaryPrimitives.ReadUInt16BigEndian(page.AsSpan(at)) + beforeRow;
                if (ReadRow(RowAt(page.AsSpan(start))) is var (key, value))
                    values[key] = value;
            }
            catch (Exception exception) when (exception is ArgumentException or IndexOutOfRangeException or KeyNotFoundException)
            {
                // This row points into the void; the next one may be whole.
            }
    }

    byte[] RowAt(ReadOnlySpan<byte> cell)
    {
        var length = ReadLength(ref cell);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(length, pages.Count * (long)PageSize);
        if (length <= MostOnPage)
            return cell[..length].ToArray();

        var here = LeastOnPage + (length - LeastOnPage) % (PageSize - 4);
        here = here <= MostOnPage ? here : LeastOnPage;
        List<byte> row = [.. cell[..here]];
        for (var link = cell[here..]; row.Count < length;)
        {
            link = pages[BinaryPrimitives.ReadInt32BigEndian(link)];
            row.AddRange(link.Slice(4, Math.Min(PageSize - 4, length - row.Count)));
        }
        return [.. row];
    }

    /// <summary>A row begins with the kinds of its two values; it is whole when their sizes add up.</summary>
    static (string Key, object Value)? ReadRow(byte[] row)
    {
        ReadOnlySpan<byte> rest = row;
        var (head, keyKind, valueKind) = (ReadLength(ref rest), ReadLength(ref rest), ReadLength(ref rest));
        if (head != row.Length - rest.Length || rest.Length != SizeOf(keyKind) + SizeOf(valueKind))
            return null;
        return Decode(keyKind, rest[..SizeOf(keyKind)]) is string key && Decode(valueKind, rest[SizeOf(keyKind)..]) is { } value
            ? (key, value)
            : null;
    }

    static int SizeOf(int kind) => kind switch { <= 4 => kind, 7 => 8, >= 13 => (kind - 13) / 2, _ => 0 };

    static object? Decode(int kind, ReadOnlySpan<byte> bytes) => kind switch
    {
        0 => float.NaN,
        <= 4 => (int)new System.Numerics.BigInteger(bytes, isBigEndian: true),
        7 => (float)BinaryPrimitives.ReadDoubleBigEndian(bytes),
        8 or 9 => kind - 8,
        >= 13 when kind % 2 == 1 && Utf8.IsValid(bytes) => Encoding.UTF8.GetString(bytes),
        _ => null,
    };

    /// <summary>Seven bits a byte, the highest first; four bytes are more than any row of ours needs.</summary>
    static int ReadLength(ref ReadOnlySpan<byte> bytes)
    {
        var number = 0;
        for (var (count, goesOn) = (0, true); goesOn && count < 4; count++)
        {
            (number, goesOn) = (number << 7 | bytes[0] & 0x7F, bytes[0] >= 0x80);
            bytes = bytes[1..];
        }
        return number;
    }
}
