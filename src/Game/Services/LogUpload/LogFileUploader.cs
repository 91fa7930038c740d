using Cellora.Net;

namespace Cellora.Services;

/// <summary>Captures a tester's log from the start until he sends it. Without an address it captures nothing.</summary>
[Guarded(GuardFamily.Game)]
sealed class LogFileUploader : Component
{
    public const string NothingToSend = "There is no log to send.";

    LogFileUploadHelper? helper;

    /// <summary>The files of the last upload, if all of them have arrived.</summary>
    string[] arrived = [];

    protected override void OnStarted()
    {
        var address = new UploadTestData();
        if (address.GetURL == "")
            return;
        helper = new(address, new UploadTestStorage(), new UploadLogWriter(), this);
        helper.StartLogging();
    }

    protected override void OnDestroyed()
    {
        if (helper is { IsLogging: true })
            helper.StopLogging();
    }

    /// <param name="onDone">Called once: with an empty text when every file has arrived, otherwise with what went wrong.</param>
    public void Dispatch(Action<string>? onDone) => Answer(onDone).Forget();

    public void ClearAllLogFiles() => helper?.ClearAllLogFiles();

    /// <summary>An upload takes only the newest files. The older ones stay for the next.</summary>
    public void ClearArrivedLogFiles() => Array.ForEach(arrived, File.Delete);

    /// <summary>For a build that wants a shortcut: sends the log if any key or button is held now.</summary>
    public void DispatchIfKeyHeld()
    {
        if (Input.AnyHeld)
            Dispatch(null);
    }

    async Task Answer(Action<string>? onDone)
    {
        var error = helper == null ? nameof(NetResult.ConnectionError) : await Send(helper);
        onDone?.Invoke(error ?? nameof(NetResult.DataProcessingError));
    }

    async Task<string?> Send(LogFileUploadHelper helper)
    {
        var results = new List<NetResult>();
        helper.StopLogging();
        var sent = await helper.DispatchLog(results.Add);
        if (results.Count == 0)
            return NothingToSend;

        var outcome = results.FirstOrDefault(result => result != NetResult.Success, NetResult.Success);
        Debugger.Assert(outcome == NetResult.Success, $"LogFileUploader.Dispatch Fail : {outcome}");
        arrived = outcome == NetResult.Success ? sent ?? [] : [];
        return outcome == NetResult.Success ? "" : outcome.ToString();
    }
}
