using System.Globalization;
using System.Text;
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

    /// <summary>In letters. A line may quote a server's whole answer, which has up to 16 MB.</summary>
    const int LongestLine = 2000;
    const int LongestStackTrace = 10_000;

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
        var line = Clean(message);
        lock (gate)
            breadcrumbs.Add(line);
    }

    public void ReportException(Exception exception)
    {
        var failure = Clean(exception.ToString());
        var sameInEveryFrame = WithoutStart(failure);
        lock (gate)
        {
            // An error is its own last breadcrumb; that is empty when the error was an exception, and nobody reads along.
            breadcrumbs.RemoveAll(line => WithoutStart(line) == "" || WithoutStart(line) == sameInEveryFrame);
            if (known.Contains(sameInEveryFrame))
                return;
            known.Add(sameInEveryFrame);
            var time = Clock.UtcNow.ToString("u", CultureInfo.InvariantCulture);
            var about = string.Join(' ', facts.Where(fact => fact.Value != "").Select(fact => $"{fact.Key}={fact.Value}"));
            Write(string.Join('\n', [Clean($"==== {time} {about}"), .. breadcrumbs.Select(line => $"- {line}"), failure, ""]));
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
            File.AppendAllText(FilePath, report, new UTF8Encoding()); // which forgives an answer that holds half a sign
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Engine.Log.Warning($"A crash report was not written: {exception.Message}");
        }
    }

    /// <summary>Only the beginning of a long text is kept, and the stack trace after it.</summary>
    static string Clean(string text)
    {
        if (home.Length > 1)
            text = text.Replace(home, "~", StringComparison.OrdinalIgnoreCase); // first, or a cut could leave half of it
        text = text.Trim();
        var line = text.IndexOf("\n   at ", StringComparison.Ordinal) is >= 0 and var end ? text[..end] : text;
        return WithoutSecrets(line, LineStart().Match(line).Length + LongestLine)
            + WithoutSecrets(text[line.Length..], LongestStackTrace);
    }

    /// <summary>Each text for itself: a secret that was cut has no end, and would take along all that follows.</summary>
    static string WithoutSecrets(string text, int longest) => HeaderOrLogin().Replace(
        Secret().Replace(OthersTextAttribute.Tidy(text, longest, hasLines: true), "$1***"), "$1$2***");

    static string WithoutStart(string line) => LineStart().Replace(line, "");

    /// <summary>How the loggers begin a line.</summary>
    [GeneratedRegex(@"^(?:M\|\d+|T\d+)\|")]
    private static partial Regex LineStart();

    /// <summary>
    /// What follows a word such as "token=" or "Bearer", in addresses, headers and JSON, however often escaped.
    /// </summary>
    [GeneratedRegex("""
        ((?:token|secret|passw(?:or)?d|authorization|signature|credential|(?:api|session|access|auth|private)[_-]?key)(?>\w*)
            (?:[\\"']|%(?:25)*(?:22|27|5C))* \s* (?:[=:]|%(?:25)*3[AD]) \s*
          | \bbearer(?:\s+|%20))
        (?:(?:bearer|basic|digest)\s+)?
        (?: (?<escapes>\\*)" .*? (?:(?<!\\)\k<escapes>"|(?=\n)|$)   # a text ends with a quote like its first one
          | '(?:\\.|[^'\n])*'?
          | [\[{] (?> (?<escapes>\\*)" .*? (?<!\\)\k<escapes>" | (?<open>[\[{]) | (?<-open>[\]}]) | [^\[\]{}])* [\]}]?
          | [^\s"'&,;]+)
        """, RegexOptions.IgnoreCase | RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Secret();

    /// <summary>Cookies, which are many on one line, and the password before the name of a server, which may be cut off.</summary>
    [GeneratedRegex("""(cookie:\s*).+|(://[^/\s@:]*:)[^/\s@]+(?=@|…\z)""", RegexOptions.IgnoreCase)]
    private static partial Regex HeaderOrLogin();
}
