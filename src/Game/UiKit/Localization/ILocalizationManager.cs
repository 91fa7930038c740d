namespace Cellora;

/// <summary>The player's language, and what depends on it.</summary>
interface ILocalizationManager
{
    /// <summary>Stores the choice and tells the listeners.</summary>
    void ChangeLanguage(Language language);

    Language GetLanguage();

    void AddListener(ILocalizationListener listener);

    void RemoveListener(ILocalizationListener listener);

    void Initialize();

    /// <summary>The text in the player's language, else the English one, else the key.</summary>
    string GetString(string key);

    string? GetString(string key, string? defaultValue);

    /// <summary>The text as it is stored for the player's language, with its marks for line breaks.</summary>
    bool TryGetString(string key, out string? message);

    /// <summary>The font of this name, or else the one that the key's text names.</summary>
    FontAsset? GetFont(string key);

    /// <summary>The material of this name, or else the one that the key's text names.</summary>
    Material? GetMaterial(string key);

    /// <summary>The picture that the key's text names.</summary>
    SpriteImage? GetSprite(string key);
}
