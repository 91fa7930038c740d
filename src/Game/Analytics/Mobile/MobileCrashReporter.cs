namespace Cellora.Analytics;

/// <summary>Passes crash reports on to a phone's service, once that has started and the terms are confirmed.</summary>
sealed class MobileCrashReporter : ICrashReporter
{
    public void SetUserId(string id) => Send(crashes => crashes.SetUserId(id));

    public void SetCustomKey(string key, string value) => Send(crashes => crashes.SetCustomKey(key, value));

    public void Log(string message) => Send(crashes => crashes.Log(message));

    public void ReportException(Exception exception) => Send(crashes => crashes.ReportException(exception));

    static void Send(Action<ICrashReporter> call) =>
        Frames.OnMain(() => FirebaseInitializer.InvokeWithInitSafety(() => SendNow(call)));

    static void SendNow(Action<ICrashReporter> call)
    {
        try
        {
            if (IMobileAnalytics.Current.Crashes is { } crashes && Platform.IsTOSAgreed)
                call(crashes);
        }
        catch (Exception exception)
        {
            Engine.Log.Warning($"A crash report was not passed on: {exception}"); // the game's loggers would report this in turn
        }
    }
}
