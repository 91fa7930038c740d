/*
 * Looks up texts for the current language, and finds fonts, materials and sprites through them.
 * ChangeLanguage stores the new language, saves it as a preference and then tells the listeners,
 * which can ask for their texts again. Initialize sends the same message once for the language
 * read at construction.
 */
namespace Cellora;

/// <summary>Keeps the language and its listeners. Whoever derives from it fills the table.</summary>
/// <param name="languageKey">The preference that keeps the language: another one for texts that don't follow the game's.</param>
[Guarded(GuardFamily.Utility)]
abstract class BaseLocalizationManager(string languageKey = BaseLocalizationManager.currentLanguageKey) : ILocalizationManager
{
    public const string currentLanguageKey = "R7NMODULE_LOCALIZATION_LANGUAGE";
    public const string LineBreakMark = "[newline]";

    protected readonly LocalizationString localizationString = new();

    /// <summary>
    /// Adding does not check for duplicates: a listener added twice is told twice, and each removal
    /// takes out one entry.
    /// </summary>
    readonly List<ILocalizationListener> listeners = [];
    Language currentLanguage = (Language)Preferences.GetInt(languageKey, (int)SystemLanguage.Current);

    public virtual void AddListener(ILocalizationListener listener) => listeners.Add(listener);

    public virtual void RemoveListener(ILocalizationListener listener) => listeners.Remove(listener);

    /// <summary>
    /// Unknown as the old language gets past the equality check in OnChangeLanguage, so that
    /// listeners hear of a language that has not changed.
    /// </summary>
    public virtual void Initialize() => OnChangeLanguage(Language.Unknown, currentLanguage);

    /// <summary>
    /// A key without a text comes back as its own text.
    /// </summary>
    public virtual string GetString(string key) => GetString(key, key) ?? "";

    /// <summary>
    /// Both the mark and a written-out backslash with n become real line breaks.
    /// </summary>
    public virtual string? GetString(string key, string? defaultValue) =>
        localizationString.GetString(GetLanguage(), key, defaultValue)?.Replace(LineBreakMark, "\n").Replace("\\n", "\n");

    /// <summary>
    /// Gives the text as the table returns it, with line break marks left in.
    /// </summary>
    public bool TryGetString(string key, out string? message) => localizationString.TryGetString(GetLanguage(), key, out message);

    /// <summary>
    /// The key itself is tried in the cache first, and only then the name that its text gives.
    /// </summary>
    public virtual FontAsset? GetFont(string key) =>
        FontAssetCacheHelper.FontAssetCacheManager.Find(key) ?? NamedBy(key, FontAssetCacheHelper.Get);

    public virtual Material? GetMaterial(string key) =>
        MaterialCacheHelper.MaterialCacheManager?.Find(key) ?? NamedBy(key, MaterialCacheHelper.Get);

    public virtual SpriteImage? GetSprite(string key) => NamedBy(key, SpriteCacheHelper.Get);

    public virtual Language GetLanguage() => currentLanguage;

    public virtual void ChangeLanguage(Language language)
    {
        if (language == currentLanguage)
            return;
        (var old, currentLanguage) = (currentLanguage, language);
        // Field and preference are set before the listeners run, so a listener that asks for a
        // text gets the new language.
        Preferences.Set(languageKey, (int)language);
        Preferences.Save();
        OnChangeLanguage(old, language);
        LogChangeLanguage();
    }

    protected virtual void OnChangeLanguage(Language oldLanguage, Language newLanguage)
    {
        if (oldLanguage == newLanguage)
            return;
        foreach (var listener in listeners.ToArray()) // a new text may show or hide other listeners
            Tell(listener, oldLanguage, newLanguage);
    }

    protected virtual void LogChangeLanguage() => Debugger.Info($"<color=lime>ChangeLocale to {currentLanguage}</color>");

    /// <summary>Has a guard of its own, so that a listener that fails keeps nobody else in the old language.</summary>
    static void Tell(ILocalizationListener listener, Language oldLanguage, Language newLanguage) =>
        listener.OnChangeLanguage(oldLanguage, newLanguage);

    /// <summary>
    /// GetString falls back to the key, so a key without a text is itself used as the name. A blank
    /// text gives null without a search.
    /// </summary>
    T? NamedBy<T>(string key, Func<string, T?> find) where T : class =>
        GetString(key) is var name && !string.IsNullOrWhiteSpace(name) ? find(name) : null;
}
