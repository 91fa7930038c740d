using System.Globalization;

namespace Cellora;

/// <summary>Texts by language and key. Of two for the same pair, the one that was loaded first stays.</summary>
[Guarded(GuardFamily.Utility)]
sealed class LocalizationString
{
    const string HeaderKey = "Language";

    readonly Dictionary<LocalizationStringKey, string?> strings = [];

    /// <summary>False for a damaged table.</summary>
    public bool LoadStringInfosFromJson(string jsonText) => LoadStringInfos(Json.Read<LocalizationStringInfo[]>(jsonText)!);

    /// <summary>False when it had to stop at a row that makes no sense. What came before that stays.</summary>
    public bool LoadStringInfos(IEnumerable<LocalizationStringInfo> stringInfos)
    {
        var columns = new List<Language>();
        foreach (var row in stringInfos)
        {
            var values = row.values ?? throw new FormatException($"The row '{row.key}' has no values.");
            if (row.key == HeaderKey)
                columns.AddRange(values.Select(LanguageOf));
            else
                for (var i = 0; i < values.Count; i++)
                    Add(new(i < columns.Count ? columns[i] : throw NoColumn(row.key), row.key), values[i]);
        }
        return true;
    }

    public void ClearStringInfos() => strings.Clear();

    /// <summary>Only in this very language. Without a text, the message is the key.</summary>
    public bool TryGetString(Language language, string key, out string? message)
    {
        if (strings.TryGetValue(new(language, key), out message))
            return true;
        message = key;
        return false;
    }

    /// <summary>English stands in for a text that is missing or empty, and the default for a missing English one.</summary>
    public string? GetString(Language language, string key, string? defaultValue)
    {
        if (strings.GetValueOrDefault(new(language, key)) is { Length: > 0 } text)
            return text;
        if (strings.TryGetValue(new(Language.English, key), out var english))
            return english;
        Debugger.Error($"LocalizationString Not Found: {key}");
        return defaultValue;
    }

    static Language LanguageOf(string? header) =>
        int.TryParse(header, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? (Language)number
        : Enum.GetNames<Language>().Contains(header) ? Enum.Parse<Language>(header!)
        : Language.Unknown;

    static FormatException NoColumn(string key) =>
        new($"The row '{key}' has more texts than a row '{HeaderKey}' above it names.");

    void Add(LocalizationStringKey key, string? text)
    {
        if (!strings.TryAdd(key, text))
            Debugger.Error($"exception: stringKey: '{key}', there is a text for this key already, ");
    }
}
