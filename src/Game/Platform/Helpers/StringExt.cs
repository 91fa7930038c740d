using System.Text;
using System.Text.RegularExpressions;

namespace Cellora;

/// <summary>Texts as Base64, and texts with wildcards.</summary>
[Guarded(GuardFamily.Platform)]
static partial class StringExt
{
    public static string Base64Encode(this string src, Encoding enc) => Convert.ToBase64String(enc.GetBytes(src));

    /// <summary>None when it is no Base64.</summary>
    public static string? Base64Decode(this string src, Encoding enc) => enc.GetString(Convert.FromBase64String(src));

    /// <summary>Whether it looks like Base64: only the letters and the length count.</summary>
    public static bool IsBase64String(this string s)
    {
        var text = s.Trim();
        return text.Length % 4 == 0 && Base64().IsMatch(text);
    }

    /// <summary>"*" stands for any text and "?" for one letter, in any case.</summary>
    public static bool Like(this string str, string wildcard) => Regex.IsMatch(
        str,
        $@"^{Regex.Escape(wildcard).Replace(@"\*", ".*").Replace(@"\?", ".")}\z",
        RegexOptions.IgnoreCase | RegexOptions.CultureInvariant | RegexOptions.Singleline | RegexOptions.NonBacktracking);

    [GeneratedRegex("^[a-zA-Z0-9+/]*={0,3}$")]
    private static partial Regex Base64();
}
