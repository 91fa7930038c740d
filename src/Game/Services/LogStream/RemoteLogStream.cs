using System.Text;
using static System.FormattableString;
using static Cellora.Services.RemoteLogSender;

namespace Cellora.Services;

/// <summary>
/// Keeps lines until the receiver is reached, and sends them in order, as a line of JSON each. It lives on the main thread and
/// never holds it: there is one attempt or one write at a time, and new lines wait behind it.
/// </summary>
sealed class RemoteLogStream(INetworkRequest request)
{
    public const int MostPending = 2000;

    static readonly int[] retryMilliseconds = [500, 1000, 2000, 4000, 8000, 8000, 8000];

    readonly Queue<RemoteLogData> pendingLogs = [];
    readonly string deviceModel = Device.Model;
    bool isReadyToSend;
    bool isConnecting;
    bool isSending;
    bool isClosed;

    public void Add(LogData log)
    {
        if (!Profile.IsLogLocal || isClosed)
            return;
        if (pendingLogs.Count == MostPending)
            pendingLogs.Dequeue();
        pendingLogs.Enqueue(RemoteLogData.ConvertFrom(log));
        CheckAndProcessPendingLogsIfReady();
    }

    public void CheckAndProcessPendingLogsIfReady()
    {
        if (Profile.IsLogLocal && !isConnecting && !isSending)
            (isReadyToSend ? SendPending() : Connect()).Forget();
    }

    public void Close()
    {
        isClosed = true;
        pendingLogs.Clear();
        request.Disconnect();
    }

    async Task Connect()
    {
        isConnecting = true;
        if (isReadyToSend = await request.Fetch())
            Log(Invariant($"RemoteLogSender ready. Starting to send {pendingLogs.Count} waiting logs."));
        else
            isReadyToSend = await Retry();
        isConnecting = false;
        if (isReadyToSend)
            await SendPending();
    }

    async Task<bool> Retry()
    {
        Log("Network connection failed. A retry with back-off is scheduled.");
        foreach (var delay in retryMilliseconds)
        {
            await Frames.Delay(delay / 1000f);
            if (isClosed || !Profile.IsLogLocal)
            {
                Log(isClosed ? "Error during the retry" : "IsLogLocal is off. Retrying stopped.");
                return false;
            }

            Log(Invariant($"Retry (after {delay}ms)"));
            if (await request.Fetch())
            {
                Log(Invariant($"Retry succeeded. Sending {pendingLogs.Count} waiting logs."));
                return true;
            }
        }
        Log("Retry limit exceeded. Trying again when the next log arrives.");
        return false;
    }

    /// <summary>A line that can't be sent is lost; the connection has said why.</summary>
    async Task SendPending()
    {
        isSending = true;
        while (pendingLogs.TryDequeue(out var line))
            await request.SendMessage(Encoding.UTF8.GetBytes(Record(line) + "\n"));
        isSending = false;
    }

    string Record(RemoteLogData remoteLog) => Json.Write(new
    {
        clientInfo = new { clientId = request.ClientId, deviceName = Environment.MachineName, deviceModel, gameName = App.Name },
        remoteLog,
    });
}
