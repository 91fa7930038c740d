using System.Text.Json;
using Cellora.Net;

namespace Cellora.Account;

static class ResponseMessages
{
    /// <summary>How every backend service says that it no longer accepts the access token.</summary>
    public const string SessionExpired = "Invalid authentication credentials";

    /// <summary>Only a failed answer counts: a successful one may quote a player who typed those words.</summary>
    public static bool IsSessionExpired(WebRequestError error, string? text) =>
        text != null && text.Contains(SessionExpired, StringComparison.Ordinal) && (error.isHttpError || !IsSuccess(text));

    static bool IsSuccess(string text)
    {
        try
        {
            return R7QXBackend.IsSuccess(Json.Read<R7QXResponse>(text));
        }
        catch (JsonException)
        {
            return false;
        }
    }
}
