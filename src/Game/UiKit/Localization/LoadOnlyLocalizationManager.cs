namespace Cellora;

/// <summary>Stores a new language but tells nobody: what is on the screen stays as it is.</summary>
sealed class LoadOnlyLocalizationManager : BaseLocalizationManager
{
    protected override void OnChangeLanguage(Language oldLanguage, Language newLanguage) { }
}
