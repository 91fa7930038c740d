/*
 * Translates the device's culture name into a Language. Of splits the name at its hyphens and
 * tries the Chinese patterns first, since there the second part decides: "zh" gives Chinese,
 * "zh-Hant-TW" ChineseTraditional and "zh-CN" ChineseSimplified. For the rest only the first part
 * counts, looked up in the codes table.
 */
namespace Cellora;

/// <summary>The language that the player has chosen for the whole device.</summary>
static class SystemLanguage
{
    /// <summary>
    /// Codes for one language are separated by spaces and compared whole and by case, so "nb-NO"
    /// finds Norwegian through "nb". A code that is not listed gives Unknown, which Of has to name
    /// because the enum's default, 0, is Afrikaans.
    /// </summary>
    static readonly (Language Language, string Codes)[] codes =
    [
        (Language.Afrikaans, "af"), (Language.Arabic, "ar"), (Language.Basque, "eu"), (Language.Belarusian, "be"),
        (Language.Bulgarian, "bg"), (Language.Catalan, "ca"), (Language.Czech, "cs"), (Language.Danish, "da"),
        (Language.Dutch, "nl"), (Language.English, "en"), (Language.Estonian, "et"), (Language.Faroese, "fo"),
        (Language.Finnish, "fi"), (Language.French, "fr"), (Language.German, "de"), (Language.Greek, "el"),
        (Language.Hebrew, "he"), (Language.Hungarian, "hu"), (Language.Icelandic, "is"), (Language.Indonesian, "id"),
        (Language.Italian, "it"), (Language.Japanese, "ja"), (Language.Korean, "ko"), (Language.Latvian, "lv"),
        (Language.Lithuanian, "lt"), (Language.Norwegian, "no nb nn"), (Language.Polish, "pl"), (Language.Portuguese, "pt"),
        (Language.Romanian, "ro"), (Language.Russian, "ru"), (Language.SerboCroatian, "sr hr bs"), (Language.Slovak, "sk"),
        (Language.Slovenian, "sl"), (Language.Spanish, "es"), (Language.Swedish, "sv"), (Language.Thai, "th"),
        (Language.Turkish, "tr"), (Language.Ukrainian, "uk"), (Language.Vietnamese, "vi"), (Language.Hindi, "hi"),
    ];

    /// <summary>
    /// Worked out anew at each read; Locale keeps its own result.
    /// </summary>
    public static Language Current => Of(Device.Language);

    /// <param name="culture">As the system names it: "de-AT", "zh-Hant".</param>
    public static Language Of(string culture) => culture.Split('-') switch
    {
        ["zh"] => Language.Chinese,
        ["zh", "Hant" or "TW" or "HK" or "MO", ..] => Language.ChineseTraditional,
        ["zh", ..] => Language.ChineseSimplified,
        var parts => codes.Where(known => known.Codes.Split(' ').Contains(parts[0]))
            .Select(static known => known.Language).FirstOrDefault(Language.Unknown),
    };
}
