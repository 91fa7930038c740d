namespace Cellora;

/// <summary>The game's own texts and language. See <see cref="ILocalizationManager"/> for what each call answers.</summary>
[Guarded(GuardFamily.Utility)]
static class LocalizationHelper
{
    static ILocalizationManager? manager;
    static IGlobalSetting? globalSetting;

    static LocalizationHelper() => App.Resetting += () => (manager, globalSetting) = (null, null);

    public static IGlobalSetting GlobalSetting => globalSetting ??= LocalizationGlobalSetting.CreateDefault();

    static ILocalizationManager Manager => manager ??= new LoadAllLocalizationManager();

    /// <summary>The listeners stay with the former one. Null brings the usual manager back, with empty tables.</summary>
    public static void SetManager(ILocalizationManager? localizationManager) => manager = localizationManager;

    public static void Initialize(IGlobalSetting? setting = null)
    {
        globalSetting = setting; // first: the listeners ask for it
        Manager.Initialize();
    }

    public static void ChangeLanguage(Language language) => Manager.ChangeLanguage(language);

    public static Language GetLanguage() => Manager.GetLanguage();

    public static void AddListener(ILocalizationListener listener) => Manager.AddListener(listener);

    public static void RemoveListener(ILocalizationListener listener) => Manager.RemoveListener(listener);

    public static string GetString(string key) => Manager.GetString(key);

    public static string? GetString(string key, string? defaultValue) => Manager.GetString(key, defaultValue);

    public static bool TryGetString(string key, out string? message) => Manager.TryGetString(key, out message);

    public static FontAsset? GetFont(string key) => Manager.GetFont(key);

    public static Material? GetMaterial(string key) => Manager.GetMaterial(key);

    public static SpriteImage? GetSprite(string key) => Manager.GetSprite(key);
}
