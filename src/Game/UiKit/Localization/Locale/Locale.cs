namespace Cellora;

/// <summary>
/// The older texts: two tables with a column for each key and a row for each of five locales. They follow the device, not the
/// player's choice. New texts belong to <see cref="LocalizationHelper"/>.
/// </summary>
static class Locale
{
    static LocaleType chosen = LocaleType.MAX_LOCALE;
    static Dictionary<string, string>? stringTable;

    static Locale() => App.Resetting += () => (chosen, stringTable) = (LocaleType.MAX_LOCALE, null);

    public static LocaleType current => chosen != LocaleType.MAX_LOCALE ? chosen : chosen = SystemLanguage.Current switch
    {
        Language.Danish => LocaleType.DK,
        Language.German => LocaleType.DE,
        Language.Norwegian => LocaleType.NO,
        Language.Swedish => LocaleType.SE,
        _ => LocaleType.EN,
    };

    public static string name => current.ToString();

    /// <summary>A key without a text stands for itself.</summary>
    [return: System.Diagnostics.CodeAnalysis.NotNullIfNotNull(nameof(key))]
    public static string? GetString(string? key) => key is null ? null : (stringTable ??= Load()).GetValueOrDefault(key, key);

    static Dictionary<string, string> Load()
    {
        var texts = new Dictionary<string, string>();
        LoadStringTable("platformCommonText", texts);
        LoadStringTable("StringTable", texts);
        return texts;
    }

    /// <summary>Without a row for this locale, the last row serves. Of two texts for one key, the first stays.</summary>
    static void LoadStringTable(string resName, Dictionary<string, string> texts)
    {
        if (!Resources.Has(resName))
        {
            Log.Warning($"stringTable [{resName}] not found");
            return;
        }
        using var reader = new CsvFileReader(Resources.Open(resName)!);
        var row = new CsvRow();
        reader.ReadRow(row);
        string[] header = [.. row];
        while (reader.ReadRow(row))
            if (row[0] == name)
                break;
        foreach (var (key, text) in header.Zip(row).Skip(1))
            texts.TryAdd(key, text);
        if (row.Count != header.Length)
            Log.Error($"Miss match Locale String Table : {header.ElementAtOrDefault(row.Count) ?? resName}");
    }
}
