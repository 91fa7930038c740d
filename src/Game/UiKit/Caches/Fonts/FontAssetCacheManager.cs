/*
 * Keys fonts by Name; adding a name twice throws.
 */
namespace Cellora;

sealed class FontAssetCacheManager() : NamedCache<FontAsset>("FONT ASSET", static font => font.Name);
