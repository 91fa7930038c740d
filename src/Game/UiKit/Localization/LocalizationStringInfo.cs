namespace Cellora;

/// <summary>
/// A row of a string table: a key with its text in each column, or "Language" with the language of each column.
/// </summary>
sealed class LocalizationStringInfo
{
    public string key = "";
    public List<string?>? values;
}
