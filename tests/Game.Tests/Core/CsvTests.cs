using System.Text;
using CsCheck;

namespace Cellora.Game.Tests;

public sealed class CsvTests : GameTest
{
    [Theory]
    [InlineData("a,b", "a", "b")]
    [InlineData(",a", "", "a")]
    [InlineData("a,", "a")]
    [InlineData(",,", "", "")]
    [InlineData("\"a,b\",c", "a,b", "c")]
    [InlineData("\"say \"\"hi\"\"\"", "say \"hi\"")]
    [InlineData("\"abc", "abc")]
    [InlineData("\"ab\"cd,e", "ab", "e")]
    [InlineData(" \"a\"", " \"a\"")]
    [InlineData("x\\ny,\"\\n\"", "x\ny", "\n")]
    public void Reads_a_line(string line, params string[] fields) => Assert.Equal(fields, Assert.Single(Read(line)));

    [Fact]
    public void An_empty_line_ends_the_table() => Assert.Equal(2, Read("a\nb\n\nc").Count);

    [Fact]
    public void Every_row_comes_back() =>
        Gen.Char["ab ,\"\n\u2028"].Array[0, 4].Select(letters => new string(letters)).List[1, 4].List[1, 4].Sample(rows =>
        {
            var stream = new MemoryStream();
            using (var writer = new CsvFileWriter(stream))
                foreach (var fields in rows)
                    writer.WriteRow([.. fields]);
            return Read(Encoding.UTF8.GetString(stream.ToArray())).SequenceEqual(rows, SameFields);
        });

    static readonly IEqualityComparer<List<string>> SameFields =
        EqualityComparer<List<string>>.Create((a, b) => a!.SequenceEqual(b!), row => row.Count);

    /// <summary>Into the same row each time, which must forget the fields of longer lines.</summary>
    static List<List<string>> Read(string table)
    {
        using var reader = new CsvFileReader(new MemoryStream(Encoding.UTF8.GetBytes(table)));
        var row = new CsvRow();
        var rows = new List<List<string>>();
        while (reader.ReadRow(row))
            rows.Add([.. row]);
        return rows;
    }
}
