namespace Cellora.Services;

enum LastFetchStatus
{
    /// <summary>Also before the first fetch.</summary>
    Failure,
    Pending,
    Success,
}
