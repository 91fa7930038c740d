namespace Cellora.Services;

enum FetchFailureReason
{
    /// <summary>Nothing has failed.</summary>
    Invalid,
    Error,
    Throttled,
}
