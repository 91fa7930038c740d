namespace Cellora.Services;

/// <summary>Collects the latest lines of the console, for testers whom the server has marked.</summary>
sealed class UploadLogWriter : LogWriterBase
{
    public const int MostLines = 20_000;

    readonly Lock gate = new(); // any thread may log
    readonly Queue<string> logs = [];

    public UploadLogWriter() => SetChild(this);

    public override bool IsValid => Profile.IsLogRemote;

    /// <summary>The capture before it is in a file by now.</summary>
    public override void StartToWrite()
    {
        lock (gate)
            logs.Clear();
        Log.Written += StackLogs;
    }

    public override void StopWriting() => Log.Written -= StackLogs;

    public override string[] GetTargetLogData()
    {
        lock (gate)
            return [.. logs];
    }

    void StackLogs(LogKind kind, string text)
    {
        lock (gate)
        {
            if (logs.Count == MostLines)
                logs.Dequeue();
            logs.Enqueue(text);
        }
    }
}
