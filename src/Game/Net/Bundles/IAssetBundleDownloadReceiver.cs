/*
 * Hears how a bundle's download progresses and ends; the bundle may be null.
 */
namespace Cellora.Net;

interface IAssetBundleDownloadReceiver : IProgressReceiver
{
    void ReceiveDownload(WebRequestError error, AssetBundle? bundle);
}
