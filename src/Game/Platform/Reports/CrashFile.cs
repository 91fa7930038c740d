using System.Globalization;
using System.Text.RegularExpressions;

namespace Cellora;

/// <summary>
/// Reports in a text file beside the preferences. A full file takes the place of the one before, so there are never more than
/// two. Nothing is written that would open somebody's account, nor the name of the player's folder.
/// </summary>
sealed partial class CrashFile(string folder, long limit = 256 * 1024) : ICrashReporter
{
    const int Breadcrumbs = 30;
    const int KnownFailures = 10;

    static readonly string home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);

    readonly Lock gate = new();
    readonly CircularQueue<string> breadcrumbs = new(Breadcrumbs);
    readonly SortedDictionary<string, string> facts = [];

    /// <summary>The newest ones. What fails in every frame would push everything else out of the file.</summary>
    readonly CircularQueue<string> known = new(KnownFailures);

    public string FilePath { get; } = Path.Combine(folder, "crash-reports.txt");

    public string OlderFilePath { get; } = Path.Combine(folder, "crash-reports-older.txt");

    public void SetUserId(string id) => SetCustomKey("user", id);

    public void SetCustomKey(string key, string value)
    {
        lock (gate)
            facts[key] = value;
    }

    public void Log(string message)
    {
        lock (gate)
            breadcrumbs.Add(message.Trim());
    }

    public void ReportException(Exception exception)
    {
        var failure = exception.ToString();
        var sameInEveryFrame = FrameNumber().Replace(failure, "");
        lock (gate)
        {
            breadcrumbs.Remove(exception.Message.Trim()); // an error that was only logged is its own last breadcrumb
            if (known.Contains(sameInEveryFrame))
                return;
            known.Add(sameInEveryFrame);
            var time = Clock.UtcNow.ToString("u", CultureInfo.InvariantCulture);
            var about = string.Join(' ', facts.Where(fact => fact.Value != "").Select(fact => $"{fact.Key}={fact.Value}"));
            Write(string.Join('\n', [$"==== {time} {about}", .. breadcrumbs.Select(line => $"- {line}"), failure, ""]));
            breadcrumbs.Clear();
        }
    }

    /// <summary>A full disk must not turn a failure that the game survives into one that it doesn't.</summary>
    void Write(string report)
    {
        try
        {
            Directory.CreateDirectory(folder);
            if (new FileInfo(FilePath) is { Exists: true } file && file.Length > limit)
                file.MoveTo(OlderFilePath, overwrite: true);
            File.AppendAllText(FilePath, Clean(report));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Engine.Log.Warning($"A crash report was not written: {exception.Message}");
        }
    }

    static string Clean(string text)
    {
        if (home.Length > 1)
            text = text.Replace(home, "~", StringComparison.OrdinalIgnoreCase);
        return HeaderOrLogin().Replace(Secret().Replace(text, "$1***"), "$1***");
    }

    /// <summary>How lines of the loggers begin on the main thread.</summary>
    [GeneratedRegex(@"^M\|\d+\|")]
    private static partial Regex FrameNumber();

    /// <summary>
    /// What follows a word such as "token=" or "Bearer", in addresses, headers and JSON, however often escaped.
    /// </summary>
    [GeneratedRegex("""
        ((?:token|secret|passw(?:or)?d|authorization|signature|credential|(?:api|session|access|auth|private)[_-]?key)\w*
            (?:[\\"']|%(?:25)*(?:22|27|5C))* \s* (?:[=:]|%(?:25)*3[AD]) \s*
          | \bbearer(?:\s+|%20))
        (?:(?:bearer|basic|digest)\s+)?
        (?: (?<escapes>\\*)" .*? (?:(?<!\\)\k<escapes>"|(?=\n)|$)   # a text ends with a quote like its first one
          | '(?:\\.|[^'\n])*'?
          | [\[{] (?> (?<escapes>\\*)" .*? (?<!\\)\k<escapes>" | (?<open>[\[{]) | (?<-open>[\]}]) | [^\[\]{}])* [\]}]?
          | [^\s"'&,;]+)
        """, RegexOptions.IgnoreCase | RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Secret();

    /// <summary>Cookies, which are many on one line, and the password before the name of a server.</summary>
    [GeneratedRegex("""(cookie:\s*).+|(?<=://[^/\s@]*:)[^/\s@]+(?=@)""", RegexOptions.IgnoreCase)]
    private static partial Regex HeaderOrLogin();
}
