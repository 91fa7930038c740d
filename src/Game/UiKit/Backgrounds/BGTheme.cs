namespace Cellora;

/// <summary>Lets the parts of a background follow the theme as long as it lives, also those that are hidden.</summary>
[Guarded]
sealed class BGTheme : Component
{
    public JxThemeBase[] themeObjects = [];

    public void RegisterThemeObjects() => Array.ForEach(themeObjects, JxTheme.Instance.Register);

    public void UnregisterThemeObjects() => Array.ForEach(themeObjects, JxTheme.Instance.Unregister);

    protected override void OnStarted() => RegisterThemeObjects();

    protected override void OnDestroyed() => UnregisterThemeObjects();
}
