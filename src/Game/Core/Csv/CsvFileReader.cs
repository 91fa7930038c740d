namespace Cellora;

/// <summary>Reads a table of comma-separated values row by row, up to its end or an empty line.</summary>
sealed class CsvFileReader : StreamReader
{
    public CsvFileReader(Stream stream) : base(stream) { }

    public CsvFileReader(string filename) : base(filename) { }

    /// <summary>Puts the next line's fields into the row. False at the end, which leaves the row's fields alone.</summary>
    [Guarded(GuardFamily.Utility)]
    public bool ReadRow(CsvRow row)
    {
        row.LineText = (ReadLine() ?? "").Replace("\\n", "\n");
        if (row.LineText.Length == 0)
            return false;

        row.Clear();
        for (var at = 0; at < row.LineText.Length;)
            row.Add(TakeField(row.LineText, ref at));
        return true;
    }

    /// <summary>Moves on to the next field; what stands between a closing quote and the comma is dropped.</summary>
    static string TakeField(string line, ref int at)
    {
        var isQuoted = line[at] == '"';
        var start = isQuoted ? at + 1 : at;
        var end = isQuoted ? EndOfQuoted(line, start) : EndOfField(line, start);
        at = EndOfField(line, end) + 1;
        return isQuoted ? line[start..end].Replace("\"\"", "\"") : line[start..end];
    }

    static int EndOfField(string line, int from) => line.IndexOf(',', from) is >= 0 and var comma ? comma : line.Length;

    static int EndOfQuoted(string line, int from)
    {
        for (var i = from; i < line.Length; i++)
            if (line[i] == '"' && (++i == line.Length || line[i] != '"')) // a doubled quote belongs to the field
                return i - 1;
        return line.Length;
    }
}
