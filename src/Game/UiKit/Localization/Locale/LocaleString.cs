/*
 * Keeps one text per locale in plain fields and picks among them by the locale's name, both for
 * reading and for writing.
 */
namespace Cellora;

/// <summary>One text in all five locales. As a string it is the one for this device.</summary>
sealed class LocaleString
{
    public string? EN;
    public string? SE;
    public string? DK;
    public string? NO;
    public string? DE;

    public static implicit operator string?(LocaleString text) => text.ToString();

    public override string? ToString() => Field(Locale.name);

    public void Set(string locale, string? value) => Field(locale) = value;

    public void SetAll(string? value) => EN = SE = DK = NO = DE = value;

    /// <summary>
    /// Returns the field itself by reference, so Set can assign through the same switch that
    /// ToString reads. Names must match exactly: "en" throws, as does "MAX_LOCALE".
    /// </summary>
    ref string? Field(string locale)
    {
        switch (locale)
        {
            case nameof(EN): return ref EN;
            case nameof(SE): return ref SE;
            case nameof(DK): return ref DK;
            case nameof(NO): return ref NO;
            case nameof(DE): return ref DE;
            default: throw new ArgumentException($"'{locale}' is none of the locales EN, SE, DK, NO and DE.");
        }
    }
}
