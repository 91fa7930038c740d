using System.Globalization;
using System.Text.RegularExpressions;

namespace Cellora.Services;

/// <summary>Reads the system's version, which decides how support is reached.</summary>
[Guarded(GuardFamily.Platform)]
static partial class HelpUtility
{
    /// <summary>The first number in the system's name: 9 for "Android OS 9 / API-28".</summary>
    public static int? GetAndroidMainVersion() => TryParseInt(Digits().Match(Device.SystemName).Value);

    public static int? TryParseInt(string? text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;

    [GeneratedRegex(@"\d+")]
    private static partial Regex Digits();
}
