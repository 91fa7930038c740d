namespace Cellora;

/// <summary>Writes a table that <see cref="CsvFileReader"/> reads.</summary>
sealed class CsvFileWriter : StreamWriter
{
    public CsvFileWriter(Stream stream) : base(stream) { }

    public CsvFileWriter(string filename) : base(filename) { }

    [Guarded(GuardFamily.Utility)]
    public void WriteRow(CsvRow row)
    {
        var line = string.Join(',', row.Select(Quote)).Replace("\r\n", "\n").Replace('\r', '\n').Replace("\n", "\\n");
        if (line is "" or [.., ','])
            line += "\"\""; // readers overlook an empty last field, and take an empty line for the end of the table
        row.LineText = line;
        WriteLine(line);
    }

    static string Quote(string field) =>
        field.AsSpan().ContainsAny('"', ',') ? $"\"{field.Replace("\"", "\"\"")}\"" : field;
}
