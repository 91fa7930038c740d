/*
 * Carries string extras to the loading of full-screen ads and banners.
 */
namespace Cellora.Ads;

sealed record AdRequest(IReadOnlyDictionary<string, string> Extras);
