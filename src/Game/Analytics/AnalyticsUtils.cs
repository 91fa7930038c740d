using System.Globalization;
using System.Text.RegularExpressions;

namespace Cellora.Analytics;

/// <summary>Names, texts and addresses in the forms that the services accept.</summary>
[Guarded(GuardFamily.Platform)]
static partial class AnalyticsUtils
{
    const string NotAlphanumericPattern = "[^A-Za-z0-9_]";

    public static bool IsAlphanumericOrUnderscore(string? text) =>
        text != null && !NotAlphanumericOrUnderscoreRegex().IsMatch(text);

    /// <summary>Most texts are safe already, and looking at them is cheaper than replacing nothing.</summary>
    public static string Convert2AlphanumericOrUnderscore(string text) =>
        IsAlphanumericOrUnderscore(text) ? text : NotAlphanumericOrUnderscoreRegex().Replace(text, "_");

    /// <summary>A value as the services get it: the same in every language, and empty for none.</summary>
    public static string TextOf(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    /// <summary>The suffix shows that something is missing, and counts towards the length.</summary>
    public static string TruncateText(string? text, int maxLen = 100, string suffix = "___") =>
        text?.Length > maxLen ? text[..(maxLen - suffix.Length)] + suffix : text ?? "";

    /// <summary>
    /// The last part is always shorter than the others, and may be empty: so a reader knows that nothing follows.
    /// </summary>
    public static string[] SplitStrByPartLen(string? text, int partLen = 64)
    {
        var parts = (text ?? "").Chunk(partLen).Select(part => new string(part));
        return (text?.Length ?? 0) % partLen == 0 ? [.. parts, ""] : [.. parts];
    }

    /// <summary>Nothing is escaped here. A member that the address has already gets the new value in its old place.</summary>
    public static string AddDict2Uri(string uri, IEnumerable<KeyValuePair<string, string>> table)
    {
        var address = new Uri(uri);
        var query = ConvertUriQuery2Dict(address.Query);
        foreach (var (key, value) in table)
            query[key] = value;
        return address.GetLeftPart(UriPartial.Path) + ConvertDict2UriQuery(query) + address.Fragment;
    }

    public static string AddEventQueries2Uri(string uri, string eventName, object?[] values)
    {
        if (ConvertUriQuery2Dict(new Uri(uri).Query).ContainsKey("e"))
            throw new ArgumentException($"The address names an event already: {uri}");
        return AddDict2Uri(uri, [new("e", eventName), .. EventParameters.CreateDictFromValues(values).ToStringDictionary()]);
    }

    /// <summary>Empty for a query with a member that has no value, or that comes twice.</summary>
    static OrderedDictionary<string, string> ConvertUriQuery2Dict(string query)
    {
        var table = new OrderedDictionary<string, string>();
        foreach (var member in query[Math.Min(1, query.Length)..].Split('&')) // a second "?" belongs to the text
            if (member.Split('=') is not [var key, var value, ..] || !table.TryAdd(key, value))
                return [];
        return table;
    }

    static string ConvertDict2UriQuery(OrderedDictionary<string, string> table) =>
        table.Count == 0 ? "" : "?" + string.Join('&', table.Select(member => $"{member.Key}={member.Value}"));

    [GeneratedRegex(NotAlphanumericPattern)]
    private static partial Regex NotAlphanumericOrUnderscoreRegex();
}
