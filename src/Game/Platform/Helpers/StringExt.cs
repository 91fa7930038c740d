using System.Text;
using System.Text.RegularExpressions;

namespace Cellora;

/// <summary>Texts as Base64, and texts with wildcards.</summary>
[Guarded(GuardFamily.Platform)]
static class StringExt
{
    public static string Base64Encode(this string src, Encoding enc) => Convert.ToBase64String(enc.GetBytes(src));

    /// <summary>None when it is no Base64.</summary>
    public static string? Base64Decode(this string src, Encoding enc) => enc.GetString(Convert.FromBase64String(src));

    public static bool IsBase64String(this string? s) => s != null && System.Buffers.Text.Base64.IsValid(s);

    /// <summary>"*" stands for any text and "?" for one letter, in any case.</summary>
    public static bool Like(this string str, string wildcard) => Regex.IsMatch(
        str,
        $@"^{Regex.Escape(wildcard).Replace(@"\*", ".*").Replace(@"\?", ".")}\z",
        RegexOptions.IgnoreCase | RegexOptions.CultureInvariant | RegexOptions.Singleline | RegexOptions.NonBacktracking);
}
