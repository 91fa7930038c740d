/*
 * Tells how a fetch went; Reason and ThrottledUntil matter only after a failure.
 */
namespace Cellora.Analytics;

readonly record struct RemoteFetchInfo(
    RemoteFetchInfo.FetchStatus Status, RemoteFetchInfo.FailureReason Reason = default, DateTime ThrottledUntil = default)
{
    /// <summary>
    /// Success is zero, hence the status of a default value.
    /// </summary>
    public enum FetchStatus { Success, Failure, Pending }

    public enum FailureReason { Invalid, Throttled, Error }
}
