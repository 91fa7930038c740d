namespace Cellora;

/// <summary>The fields of one line of a table.</summary>
sealed class CsvRow : List<string>
{
    /// <summary>The line that was last read into the row, or written from it.</summary>
    public string LineText { get; set; } = "";
}
