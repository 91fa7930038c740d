/*
 * Adds a failure, with an optional error, to the common ad events.
 */
namespace Cellora.Ads;

interface IFullScreenAdEvents : IAdEvents
{
    void OnAdFullScreenContentFailed(AdError? error);
}
