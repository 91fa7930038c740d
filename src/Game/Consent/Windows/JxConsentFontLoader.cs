namespace Cellora.Consent;

/// <summary>
/// The weights in which a language is written. The letters themselves are found one by one, also among the system's.
/// </summary>
sealed class JxConsentFontLoader(Language language)
{
    public FontAsset DefaultAsset { get; } = AssetOf(Fonts.Body);

    /// <summary>The dense letters of East Asia run together when they are bold.</summary>
    public FontAsset BoldAsset { get; } =
        AssetOf(language is Language.Chinese or Language.Japanese or Language.Korean ? Fonts.Body : Fonts.Name);

    static FontAsset AssetOf(Font font) => new(FontAsset.NameOf(font), font.Weight);
}
