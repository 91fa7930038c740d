using Cellora.Services;

namespace Cellora.Flow;

// A tester's captured log.
partial class Director
{
    static LogFileUploader? Uploader => Scenes.Find<LogFileUploader>();

    /// <param name="onDone">Called once: with an empty text when the log has arrived, otherwise with what went wrong.</param>
    public static void UploadLog(Action<string> onDone)
    {
        if (Uploader is { } uploader)
            uploader.Dispatch(onDone);
        else
            onDone(LogFileUploader.NothingToSend);
    }

    /// <summary>Deletes the stored logs that have arrived.</summary>
    public static void DeleteCache() => Uploader?.ClearArrivedLogFiles();
}
