/*
 * Gets the time and a tester's shift from a JSON answer through Ask; an answer that can't be read
 * is logged and ends as a failure, whereas a cancelled question is thrown on to the caller.
 */
using System.Text.Json;

namespace Cellora.Net;

/// <summary>An address that answers with JSON: "now" since 1970 and perhaps the tester's "diff", both in milliseconds.</summary>
sealed class CustomTimeGetter(string url) : BaseTimeGetter
{
    public override async Task<(bool isSuccess, DateTime time, float jumpSec)> GetTime()
    {
        if (await Ask(url) is not { } text)
            return default;
        try
        {
            using var json = JsonDocument.Parse(text);
            var (now, diff) = (Number(json, "now"), Number(json, "diff"));
            // A missing "now" is a failure, a missing "diff" no shift; a diff of 1500 becomes 1.5
            // seconds.
            return (now != null, now?.ToDateTime() ?? default, (diff ?? 0) * 0.001f);
        }
        catch (Exception exception)
            when (exception is JsonException or InvalidOperationException or FormatException or ArgumentException)
        {
            R7NLogger.LogWarning($"CustomTimeGetter :: the answer is no time: {exception.Message}");
            return default;
        }
    }

    /// <summary>
    /// Only a missing name gives null: a value that is no whole number throws, so a bad "diff"
    /// discards a good "now" too.
    /// </summary>
    static long? Number(JsonDocument json, string name) =>
        json.RootElement.TryGetProperty(name, out var value) ? value.GetInt64() : null;
}
