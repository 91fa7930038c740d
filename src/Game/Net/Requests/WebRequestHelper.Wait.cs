namespace Cellora.Net;

// Watching the requests that are on their way.
partial class WebRequestHelper
{
    /// <summary>A frame of this length was a pause of the game, not a silence of the server.</summary>
    const float PausedFrame = 0.5f;

    static readonly HashSet<int> runningReqs = [];
    static readonly HashSet<int> stopReqs = [];
    static int nextReqId = 1;

    /// <summary>Why a wait ended before its request did.</summary>
    public enum CustomError { None, Cancel, TimeOut, ServiceUnavailable }

    /// <summary>It ends in the next frame, as stopped even if its answer arrives just then.</summary>
    public static void StopRequest(int reqId)
    {
        if (runningReqs.Contains(reqId))
            stopReqs.Add(reqId);
    }

    public static void CancelAllRequest() => stopReqs.UnionWith(runningReqs);

    [NonTryCatchable]
    static async Task<CustomError> WaitForRequest(
        NetRequest request, float timeout, int reqId, ProgressCallback? progressCallback)
    {
        if (IsServiceUnavailable(request.Url))
            return CustomError.ServiceUnavailable;

        var (seen, idle) = (0f, 0f);
        runningReqs.Add(reqId);
        try
        {
            _ = request.Send();
            if (!IsOver(0))
                await Frames.Until(() => IsOver(Clock.UnscaledDelta));
            RecordServiceUnavailable(request.Url, new WebRequestError(request));
            return stopReqs.Contains(reqId) ? CustomError.Cancel : request.IsDone ? CustomError.None : CustomError.TimeOut;
        }
        finally
        {
            runningReqs.Remove(reqId);
            stopReqs.Remove(reqId);
            request.Dispose();
        }

        bool IsOver(float frame)
        {
            if (request.IsDone || stopReqs.Contains(reqId))
                return true;
            if (request.DownloadProgress is var progress && progress != seen)
            {
                (seen, idle) = (progress, 0);
                TellProgress(progressCallback, progress);
            }
            else if (frame < PausedFrame)
                idle += frame;
            return idle > timeout;
        }
    }

    static void TellProgress(ProgressCallback? progressCallback, float progress) => progressCallback?.Invoke(progress);
}
