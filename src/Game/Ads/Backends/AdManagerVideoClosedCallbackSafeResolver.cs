/*
 * Gives videos their own resolver instance, separate from that of interstitials.
 */
namespace Cellora.Ads;

sealed class AdManagerVideoClosedCallbackSafeResolver
    : ClosedCallbackSafeResolver<AdManagerVideoClosedCallbackSafeResolver, Video.Result>;
