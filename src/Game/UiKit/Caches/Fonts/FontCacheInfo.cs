namespace Cellora;

/// <summary>The former shape of a <see cref="FontAssetCacheScriptable"/>, still read beside the string tables.</summary>
sealed class FontCacheInfo
{
    public FontAsset[] fonts = [];
}
