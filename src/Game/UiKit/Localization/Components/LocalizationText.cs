namespace Cellora;

/// <summary>Keeps the label that it sits on in the player's language, with the font and the outline for that language.</summary>
[Guarded(GuardFamily.Utility)]
class LocalizationText(string key = "") : LocalizedComponent
{
    /// <summary>The key of a label whose text is set by code.</summary>
    public const string NoText = "__NONE__";

    public bool skipChangeText;
    public string textKey = key;
    public string fontKey = "";
    public string fontMaterialKey = "";

    public string Key => textKey;

    Label Text => (Label)Owner;

    /// <summary>Takes all keys from what the label shows now: its text is the key.</summary>
    public void Initialize()
    {
        if (Owner is not Label label)
            return;
        textKey = label.Text.ReplaceLineEndings(BaseLocalizationManager.LineBreakMark);
        (fontKey, fontMaterialKey) = (FontAsset.NameOf(label.Font), Material.NameOf(label.Font));
    }

    protected override void OnCreated()
    {
        if (LocalizationHelper.GlobalSetting.AutoInitializeComponent)
            CheckDefaultValue();
    }

    protected override void ReloadAll()
    {
        ChangeText();
        if (LocalizationHelper.GlobalSetting.EnableChangeFontByComponent)
            ChangeFont();
        if (LocalizationHelper.GlobalSetting.EnableChangeMaterialByComponent)
            ChangeFontMaterial();
    }

    protected virtual void ChangeText()
    {
        if (textKey != NoText && !skipChangeText && LocalizationHelper.GetString(textKey) is { Length: > 0 } text)
            Text.Text = text;
    }

    protected virtual void ChangeFont()
    {
        if (fontKey.Length > 0 && LocalizationHelper.GetFont(fontKey) is { } font)
            Text.Font = font.ApplyTo(Text.Font);
    }

    protected virtual void ChangeFontMaterial()
    {
        if (fontMaterialKey.Length > 0 && LocalizationHelper.GetMaterial(fontMaterialKey) is { } material)
            Text.Font = material.ApplyTo(Text.Font);
    }

    void CheckDefaultValue()
    {
        if (string.IsNullOrEmpty(textKey))
            textKey = Owner.Name;
        if (string.IsNullOrEmpty(fontKey))
            fontKey = FontAsset.NameOf(Text.Font);
        if (string.IsNullOrEmpty(fontMaterialKey))
            fontMaterialKey = Material.NameOf(Text.Font);
    }
}
