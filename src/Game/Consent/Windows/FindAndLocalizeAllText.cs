/*
 * Looks up texts by label name each time the object is enabled. It listens to its own manager,
 * then either reloads at once or changes the manager's language, which leads back through
 * OnChangeLanguage. ReloadAll replaces text and font together, and fills in the company's name
 * last.
 */
namespace Cellora.Consent;

/// <summary>
/// Gives each label below its object the text that has the label's name: in the system's language, or else in English.
/// </summary>
[Guarded(GuardFamily.Platform)]
sealed class FindAndLocalizeAllText : Component, ILocalizationListener
{
    const string CompanyMark = "{0}";

    /// <summary>As the layout has them: after a language without bold letters a label's own font no longer tells.</summary>
    readonly Dictionary<Label, Font> designedFonts = [];

    CustomLocalizationManager manager = null!;

    /// <summary>
    /// In a label with markup the name is escaped, so that a character such as "&lt;" in it is
    /// shown and not read as a tag.
    /// </summary>
    public static void NameCompany(Label label, JxConsentSetting setting) => label.Text =
        label.Text.Replace(CompanyMark, label.Markup ? Label.Escape(setting.companyDisplayName) : setting.companyDisplayName);

    protected override void OnCreated() => manager = new();

    protected override void OnEnabled()
    {
        // Listening has to begin before ChangeLanguage below, or the change would pass unheard and
        // the labels would keep their keys.
        SubscribeUntilDisabled(() => manager.AddListener(this), () => manager.RemoveListener(this));
        var language = CustomLocalizationManager.DeviceLanguage;
        if (manager.GetLanguage() == language)
            ReloadAll(language);
        else
            manager.ChangeLanguage(language);
    }

    public void OnChangeLanguage(Language oldLanguage, Language newLanguage)
    {
        if (oldLanguage != newLanguage)
            ReloadAll(newLanguage);
    }

    void ReloadAll(Language language)
    {
        var labels = Owner.FindAllBelow<Label>();
        Assertion.Check(labels.Count > 0, "FindAndLocalizeAllText.ReloadAll resource.Any() is false");
        foreach (var label in labels.Where(static label => !string.IsNullOrWhiteSpace(label.Text)))
        {
            // English text also gets the English fonts. When both lookups fail, the label keeps
            // the text it has.
            if (manager.TryGetString(label.Name, out var message) && !string.IsNullOrEmpty(message))
                ApplyLocalizedText(label, new(language), message);
            else if (manager.TryGetEnglishString(label.Name, out message) && !string.IsNullOrEmpty(message))
                ApplyLocalizedText(label, new(Language.English), message);
            if (label.Text.Contains(CompanyMark, StringComparison.Ordinal))
                NameCompany(label, JxConsentBehaviour.Instance!.Setting);
        }
    }

    void ApplyLocalizedText(Label label, JxConsentFontLoader fonts, string message)
    {
        // Only the first font seen is kept. A bold label turned Korean gets the body weight;
        // judged by that font, it would stay thin when English returns.
        designedFonts.TryAdd(label, label.Font);
        var designed = designedFonts[label];
        var isBold = designed.Weight > fonts.DefaultAsset.Weight || designed.Outline > 0;
        label.Font = (isBold ? fonts.BoldAsset : fonts.DefaultAsset).ApplyTo(designed);
        // The table may hold a backslash and an n as two characters; they become one line break.
        label.Text = message.Replace("\\n", "\n");
    }
}
