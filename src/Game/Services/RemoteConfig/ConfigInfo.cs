using System.Globalization;

namespace Cellora.Services;

/// <summary>How the last fetch of the remote settings went. Times are UTC.</summary>
sealed class ConfigInfo
{
    /// <summary>What it brought; nothing after a failure.</summary>
    public IReadOnlyDictionary<string, string?>? Data { get; set; }

    public DateTime FetchTime { get; set; }

    public FetchFailureReason LastFetchFailureReason { get; set; }

    public LastFetchStatus LastFetchStatus { get; set; }

    /// <summary>No request leaves before this.</summary>
    public DateTime ThrottledEndTime { get; set; }

    public bool IsPending => LastFetchStatus == LastFetchStatus.Pending;

    public override string ToString() => string.Create(CultureInfo.InvariantCulture,
        $"ConfigInfo[FetchTime:{FetchTime}-LastFetchFailureReason:{LastFetchFailureReason}"
        + $"-LastFetchStatus:{LastFetchStatus}-ThrottledEndTime:{ThrottledEndTime}]");
}
