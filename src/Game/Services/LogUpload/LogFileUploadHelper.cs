using System.Collections;
using Cellora.Net;

namespace Cellora.Services;

/// <summary>Captures the log into files as soon as its writer may, and sends them when asked.</summary>
[Guarded(GuardFamily.Game)]
sealed class LogFileUploadHelper
{
    static readonly Wait untilNextLook = Wait.Seconds(5);

    readonly IAddressData address;
    readonly LogStorageBase storage;
    readonly LogWriterBase writer;
    readonly Component holder;
    Routine? waiting;

    /// <param name="holder">Runs the wait for the writer.</param>
    public LogFileUploadHelper(IAddressData data, LogStorageBase logStorage, LogWriterBase logWriter, Component? holder = null)
    {
        logWriter.SetAddress(data);
        (address, storage, writer) = (data, logStorage, logWriter);
        if (holder == null)
            Scenes.Keep(new SceneObject("Temp_LogFileUpload") { (holder = new DummyComponent()) });
        this.holder = holder;
        R7NLogger.LogWarning("LogFileUploadHelper :: Instantiated, Ready to start debug logging");
    }

    public bool IsLogging => writer is { IsInitialized: true, IsLogging: true };

    public void StartLogging()
    {
        if (waiting is not { IsDone: false })
            waiting = holder.Run(WriteWhenAllowed());
    }

    public void StopLogging()
    {
        StopLoggingInternal();
        storage.ControlQuantity();
    }

    public void ClearAllLogFiles()
    {
        Log.Info("LogFileUploaderHelper :: ClearAllLogFiles");
        storage.ClearAllLogFiles();
    }

    public void SetMaxFileCount(int maxCount) => storage.SetMaxFileCount(maxCount);

    public FileInfo[] GetAllLogFilePaths() => storage.GetLogFileInfos() ?? [];

    /// <summary>
    /// Ends when every file has had its answer; with nothing to send, nobody is called. A running capture is sent and goes on.
    /// </summary>
    /// <returns>The files that it has tried to send.</returns>
    public async Task<string[]?> DispatchLog(Action<NetResult>? onResult, Action<string>? onError = null)
    {
        if (!writer.IsInitialized)
            return [];
        if (writer.IsLogging)
        {
            StopLoggingInternal();
            StartLogging();
        }

        var paths = storage.GetLogPaths() ?? [];
        await FileDispatcher.Dispatch(address.GetURL, paths, (result, error) =>
        {
            ControlQuantityWhenSuccess(result, error);
            onResult?.Invoke(result);
            if (error != null)
                onError?.Invoke(error);
        });
        return paths;
    }

    IEnumerator WriteWhenAllowed()
    {
        while (!writer.IsInitialized)
            yield return untilNextLook;
        writer.Write();
    }

    void StopLoggingInternal()
    {
        waiting?.Stop();
        writer.Stop();
    }

    void ControlQuantityWhenSuccess(NetResult result, string? error)
    {
        Log.Info($"LogFileUpload Result : {result} error : {error}");
        if (error == null)
            storage.ControlQuantity();
    }

    sealed class DummyComponent : Component;
}
