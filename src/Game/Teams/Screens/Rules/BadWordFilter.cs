using System.Text.RegularExpressions;

namespace Cellora.Teams;

/// <summary>Looks for whole words of a shipped list in what a player has typed. It knows only ASCII letters and digits.</summary>
[Guarded]
static partial class BadWordFilter
{
    static HashSet<string>? censoredWords;

    static BadWordFilter() => App.Resetting += () => (censoredWords, OKWords) = (null, null);

    public static IReadOnlySet<string>? CensoredWords => censoredWords;

    /// <summary>They excuse nothing: as only whole words match, a harmless one that holds a bad one passes anyway.</summary>
    public static IReadOnlySet<string>? OKWords { get; private set; }

    [GeneratedRegex("[a-zA-Z0-9]+")]
    private static partial Regex Word { get; }

    public static void Initialize()
    {
        censoredWords = Read("profanity-blacklist");
        OKWords = Read("profanity-whitelist");
    }

    /// <summary>What can't be checked does not pass.</summary>
    [Guarded(Failure = true)]
    public static bool IsContainBadWord(string text)
    {
        if (OKWords is null)
            Initialize();
        return censoredWords is not { } list || Word.Matches(text).Any(word => list.Contains(word.Value.ToLowerInvariant()));
    }

    [NonTryCatchable]
    static HashSet<string> Read(string name) =>
        [.. (Resources.Text(name) ?? throw new FileNotFoundException($"The word list {name}.txt is missing."))
            .Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries)];
}
