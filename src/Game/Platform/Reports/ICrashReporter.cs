namespace Cellora;

/// <summary>Keeps what a maintainer needs to understand a failure. Called from any thread.</summary>
interface ICrashReporter
{
    void SetUserId(string id);

    void SetCustomKey(string key, string value);

    /// <summary>Something that may have led to the next failure.</summary>
    void Log(string message);

    void ReportException(Exception exception);
}
