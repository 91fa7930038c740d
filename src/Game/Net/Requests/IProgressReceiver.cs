namespace Cellora.Net;

interface IProgressReceiver
{
    /// <summary>From 0 to 1, whenever it has changed.</summary>
    void ProgressDownload(float progress);
}
