namespace Cellora;

/// <summary>Follows the language while it is active, and catches up when it is shown again.</summary>
[Guarded(GuardFamily.Utility)]
abstract class LocalizedComponent : Component, ILocalizationListener
{
    public void OnChangeLanguage(Language oldLanguage, Language newLanguage) => ReloadAll();

    protected override void OnEnabled()
    {
        ReloadAll();
        LocalizationHelper.AddListener(this);
    }

    protected override void OnDisabled() => LocalizationHelper.RemoveListener(this);

    protected abstract void ReloadAll();
}
