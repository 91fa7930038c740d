using System.Globalization;

namespace Cellora.Net;

// A host that answers 503 is in maintenance: none of its ports is called again until the time that it names.
partial class WebRequestHelper
{
    public const string RETRY_AFTER = "Retry-After";
    public const string DATE = "Date";
    public const int DEFAULT_RETRY_AFTER_SEC = 1200;

    static readonly Dictionary<string, ServiceUnavailableInfo> serviceUnavailableInfos = [];

    /// <param name="untilUtc">By the device's clock.</param>
    /// <param name="hasRetryAfter">The server named the end; otherwise it is our guess, which no player is told.</param>
    readonly record struct ServiceUnavailableInfo(DateTime untilUtc, bool hasRetryAfter);

    public static bool IsServiceUnavailable(string? url) => TryGetLivedInfo(url, out _);

    /// <summary>Whether any host is blocked.</summary>
    public static bool IsServiceUnavailable() => LivedInfos().Count > 0;

    /// <summary>The latest end that a server has named.</summary>
    public static DateTime? GetServiceUnavailableUntilUtc() =>
        LivedInfos().Values.Where(info => info.hasRetryAfter).Max(info => (DateTime?)info.untilUtc);

    public static DateTime? GetServiceUnavailableUntilUtc(string? url) =>
        TryGetLivedInfo(url, out var info) && info.hasRetryAfter ? info.untilUtc : null;

    /// <summary>Does nothing for another status.</summary>
    public static void RecordServiceUnavailable(string url, WebRequestError error)
    {
        if (!error.isServiceUnavailable || GetHost(url) is not { Length: > 0 } host)
            return;

        error.TryGetResponseHeader(RETRY_AFTER, out var value);
        var hasRetryAfter = TryParseRetryAfter(value, GetServerNowUtc(error), out var untilUtc);
        if (!hasRetryAfter)
        {
            untilUtc = Clock.UtcNow.AddSeconds(DEFAULT_RETRY_AFTER_SEC);
            R7NLogger.LogWarning(FormattableString.Invariant(
                $"WebRequestHelper :: 503 without valid {RETRY_AFTER}({value}). block {DEFAULT_RETRY_AFTER_SEC}s. host:{host}"));
        }
        serviceUnavailableInfos[host] = new(untilUtc, hasRetryAfter);
        R7NLogger.Log(
            $"WebRequestHelper :: service unavailable. host:{host}, untilUtc:{untilUtc:O}, hasRetryAfter:{hasRetryAfter}");
    }

    /// <summary>Only a date counts. It is measured against the server's own, since the device's clock may be far off.</summary>
    static bool TryParseRetryAfter(string? value, DateTime? serverNowUtc, out DateTime untilUtc)
    {
        if (!TryParseHttpDate(value, out untilUtc))
            return false;
        if (serverNowUtc is null)
            return true;

        var (length, now) = (untilUtc - serverNowUtc.Value, Clock.UtcNow);
        if (length <= TimeSpan.Zero || length > DateTime.MaxValue - now)
            return false;
        untilUtc = now + length;
        return true;
    }

    static DateTime? GetServerNowUtc(WebRequestError error) =>
        error.TryGetResponseHeader(DATE, out var value) && TryParseHttpDate(value, out var utc) ? utc : null;

    static bool TryParseHttpDate(string? value, out DateTime utc) => DateTime.TryParse(
        value?.Trim(), CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out utc);

    static string? GetHost(string? url) => Uri.TryCreate(url, UriKind.Absolute, out var uri) ? uri.Host : null;

    static bool TryGetLivedInfo(string? url, out ServiceUnavailableInfo info)
    {
        info = default;
        return LivedInfos() is { Count: > 0 } infos && GetHost(url) is { } host && infos.TryGetValue(host, out info);
    }

    /// <summary>The table without the blocks that have ended.</summary>
    static Dictionary<string, ServiceUnavailableInfo> LivedInfos()
    {
        foreach (var (host, info) in serviceUnavailableInfos)
            if (Clock.UtcNow >= info.untilUtc)
                serviceUnavailableInfos.Remove(host);
        return serviceUnavailableInfos;
    }
}
