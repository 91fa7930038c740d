using System.Diagnostics.CodeAnalysis;

namespace Cellora.Net;

/// <summary>What went wrong with a request. After a success there is no <see cref="text"/>.</summary>
readonly struct WebRequestError(
    bool isNetworkError, bool isHttpError, string? text,
    long responseCode = 0, Dictionary<string, string>? responseHeaders = null)
{
    /// <summary>No answer came.</summary>
    public readonly bool isNetworkError = isNetworkError;

    /// <summary>The answer's status is an error, or the host is blocked.</summary>
    public readonly bool isHttpError = isHttpError;
    public readonly string? text = text;

    /// <summary>0 without an answer.</summary>
    public readonly long responseCode = responseCode;

    /// <summary>Only with an error status.</summary>
    public readonly Dictionary<string, string>? responseHeaders = responseHeaders;

    public WebRequestError(NetRequest request) : this(
        request.Result == NetResult.ConnectionError, request.Result == NetResult.ProtocolError, request.Error,
        request.Answer?.Status ?? 0, request.Result == NetResult.ProtocolError ? request.Answer?.Headers : null)
    {
    }

    public bool isServiceUnavailable => responseCode == 503;

    public bool TryGetResponseHeader(string name, [NotNullWhen(true)] out string? value)
    {
        value = responseHeaders?.FirstOrDefault(header => header.Key.Equals(name, StringComparison.OrdinalIgnoreCase)).Value;
        return value != null;
    }
}
