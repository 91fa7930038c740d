namespace Cellora.Consent;

/// <summary>
/// The texts of the consent windows. They follow the system's language and leave the one chosen for the game alone.
/// </summary>
[Guarded(GuardFamily.Platform)]
sealed class CustomLocalizationManager : BaseLocalizationManager
{
    const string LanguageKey = "JXCONSENT_LOCALIZATION_LANGUAGE";
    const string TableName = "texts/JxConsentLocalization";

    public CustomLocalizationManager() : base(LanguageKey) => Initialize();

    /// <summary>The table has one Chinese for all its kinds.</summary>
    public static Language DeviceLanguage => SystemLanguage.Current is Language.ChineseSimplified or Language.ChineseTraditional
        ? Language.Chinese
        : SystemLanguage.Current;

    public override void Initialize()
    {
        LoadResources();
        base.Initialize();
    }

    public bool TryGetEnglishString(string key, out string? message)
    {
        var isFound = localizationString.TryGetString(Language.English, key, out var english);
        message = isFound ? english : null;
        return isFound;
    }

    void LoadResources()
    {
        if (Resources.Text(TableName) is { } table)
            localizationString.LoadStringInfosFromJson(table);
        else
            R7NLogger.LogError("CustomLocalizationManager.LoadResources textAsset is null");
    }
}
