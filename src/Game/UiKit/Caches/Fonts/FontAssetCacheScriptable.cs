/*
 * Fonts read from JSON, empty when the list is left out.
 */
namespace Cellora;

sealed class FontAssetCacheScriptable
{
    public FontAsset[] fontAssets = [];
}
