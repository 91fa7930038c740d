using System.Diagnostics.CodeAnalysis;
using System.Text.Json;
using Cellora.Net;

namespace Cellora.Account;

/// <summary>For the clients that know no error codes: whatever fails is a line in the log, and no answer.</summary>
static class BackendAnswer
{
    /// <summary>Whether there is a text to read. One that refuses the token ends the session.</summary>
    public static bool Validate(string logName, WebRequestError error, [NotNullWhen(true)] string? text)
    {
        if (ResponseMessages.IsSessionExpired(error, text))
        {
            R7NLogger.Log("Session Expired !!");
            TaloranHelper.SetSessionExpire();
        }
        else if (!string.IsNullOrWhiteSpace(error.text))
            R7NLogger.Log($"{logName} error.text : {error.text}");
        else if (string.IsNullOrWhiteSpace(text))
            R7NLogger.Log($"{logName} resultStr is null or white space");
        else
            return true;
        return false;
    }

    /// <param name="complain">Hears why a text that looks like JSON is no such answer.</param>
    public static T? Parse<T>(string text, Action<string> complain) where T : R7QXResponse
    {
        try
        {
            return JsonValidator.Validate(text) ? Json.Read<T>(text) : null;
        }
        catch (JsonException failure)
        {
            complain(failure.Message);
            return null;
        }
    }
}
