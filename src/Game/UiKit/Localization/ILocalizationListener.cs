namespace Cellora;

interface ILocalizationListener
{
    /// <param name="oldLanguage"><see cref="Language.Unknown"/> when the tables have just been loaded.</param>
    void OnChangeLanguage(Language oldLanguage, Language newLanguage);
}
