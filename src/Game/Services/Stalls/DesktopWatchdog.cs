using System.Globalization;
using System.Text;

namespace Cellora.Services;

/// <summary>
/// Looks from another thread whether frames still follow each other. It writes its report while the stall lasts, since the
/// player may end the program any moment. .NET shows no thread the stack of another, so the last warnings, which the crash report
/// lists, have to do.
/// </summary>
sealed class DesktopWatchdog(string folder) : IWatchdog, IDisposable
{
    public const string FileName = "not-responding.txt";

    /// <summary>Looks are counted, not seconds: a computer that wakes from sleep has missed both, and was not stalled.</summary>
    const int LooksInTimeout = 5;

    Timer? timer;
    int lastFrame;
    int idleLooks;

    public string FilePath { get; } = Path.Combine(folder, FileName);

    public float Timeout
    {
        get;
        set
        {
            ArgumentOutOfRangeException.ThrowIfNegativeOrZero(value);
            var pause = TimeSpan.FromSeconds(value / LooksInTimeout);
            field = value;
            timer?.Change(pause, pause);
        }
    }

    public void StartWatchdog(float timeout)
    {
        timer = new(_ => Look());
        Timeout = timeout;
    }

    /// <summary>Each report is handed out once.</summary>
    public string GetStacktrace()
    {
        if (!File.Exists(FilePath))
            return "";

        var report = File.ReadAllText(FilePath);
        File.Delete(FilePath);
        return report;
    }

    public void Dispose() => timer?.Dispose();

    /// <summary>Called by the timer. One stall is reported once, however long it lasts.</summary>
    [Guarded(GuardFamily.Platform)]
    public void Look()
    {
        var frame = Clock.Frame;
        if (Interlocked.Exchange(ref lastFrame, frame) != frame || !App.IsRunning)
            idleLooks = 0;
        else if (Interlocked.Increment(ref idleLooks) == LooksInTimeout)
            Report(frame);
    }

    void Report(int frame)
    {
        var report = string.Create(CultureInfo.InvariantCulture, $"{App.Name} {Device.Version} did not respond for {Timeout} s "
            + $"in frame {frame}, at {Clock.UtcNow:u}, using {Device.UsedMemory} MB.");
        CrashlyticsInitializer.ReportCrashlyticsNonFatal(new TimeoutException(report));
        WholeFile.Write(FilePath, Encoding.UTF8.GetBytes(report));
    }
}
