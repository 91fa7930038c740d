namespace Cellora.Services;

/// <summary>How far a download is. All its reports are the same object.</summary>
sealed class DownloadInfo
{
    public long BytesTransferred { get; set; }

    public long TotalByteCount { get; set; }
}
