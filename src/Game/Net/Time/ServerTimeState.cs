namespace Cellora.Net;

enum ServerTimeState
{
    /// <summary>Never fetched, the last fetch failed, or the device is offline.</summary>
    Invalid,
    Valid,

    /// <summary>Being fetched, and no trusted time is at hand.</summary>
    Receiving,

    /// <summary>Being fetched again, while the last time is still trusted.</summary>
    Updating,
}
