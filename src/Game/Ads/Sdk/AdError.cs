/*
 * Describes an ad failure; Cause can hold a deeper error.
 */
namespace Cellora.Ads;

sealed record AdError(
    string? Message, int Code = -1, string? Domain = null, AdError? Cause = null, AdResponseInfo? ResponseInfo = null);
