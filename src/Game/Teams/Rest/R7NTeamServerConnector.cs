using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization.Metadata;
using Cellora.Account;
using Cellora.Net;

namespace Cellora.Teams;

/// <summary>The calls of the team server. None is repeated, and none waits for the account.</summary>
static partial class R7NTeamServerConnector
{
    public const string ResponseSuccess = "success";

    const string Name = nameof(R7NTeamServerConnector);

    /// <summary>Stricter than the game's usual reader, to which a capacity of null would be 0 and every team full.</summary>
    [OutlivesReset]
    static JsonSerializerOptions SerializerSettings => field ??=
        new(Json.With(new TeamMemberDeleteResponseConverter(), JsonMetadataServices.Int32Converter))
        {
            TypeInfoResolver = new DefaultJsonTypeInfoResolver(),
        };

    /// <param name="reasons">What this call's refusals mean.</param>
    static async Task<DBResult> Call(
        string? accessToken, string path, object request, Func<string?, DBErrorCode> reasons,
        [CallerMemberName] string operation = "")
    {
        var answer = await CallRestApi<Response>(accessToken, path, request);
        return Logged<DBResult>(operation, answer?.result == ResponseSuccess ? DBErrorCode.None : reasons(answer?.reason));
    }

    /// <param name="read">Takes the data out of a successful answer. One that lacks it is a failure after all.</param>
    static async Task<DBResult<TData>> Call<TAnswer, TData>(
        string? accessToken, string path, object request, Func<string?, DBErrorCode> reasons, Func<TAnswer, TData?> read,
        [CallerMemberName] string operation = "")
        where TAnswer : Response where TData : struct
    {
        var answer = await CallRestApi<TAnswer>(accessToken, path, request);
        if (answer?.result != ResponseSuccess)
            return Logged<DBResult<TData>>(operation, reasons(answer?.reason));
        return Logged(operation, read(answer) is { } data ? new DBResult<TData>(data) : DBErrorCode.UnknownError);
    }

    /// <returns>Nothing when no answer came, or none that can be read.</returns>
    [Guarded]
    static async Task<T?> CallRestApi<T>(string? accessToken, string path, object requestObject) where T : Response
    {
        if (!TaloranHelper.IsReady || BandConfig.BandUrl is not { Length: > 0 } serverUrl)
            return null;

        Assertion.Check(!string.IsNullOrEmpty(accessToken), $"{Name} :: CallRestApi :: accessToken is null or empty");
        var (apiUrl, body) = (serverUrl + path, Json.Write(requestObject));
        var prefix = $"{Name} :: CallRestApi :: apiUrl:{apiUrl}";
        R7NLogger.Log($"{prefix}, request: {WithoutToken(body)}");
        var (error, text) =
            await WebRequestHelper.Post(apiUrl, body, BandConfig.TimeOutSecond, new BackendRequestHeader(accessToken).Headers);
        R7NLogger.Log($"{prefix}, response: {text}");

        if (IsSessionExpired(error, text))
        {
            R7NLogger.Log("Session Expired !!");
            TaloranHelper.SetSessionExpire();
            return null;
        }
        if (string.IsNullOrWhiteSpace(error.text) && !string.IsNullOrWhiteSpace(text))
            return Decode<T>(text, prefix);

        R7NLogger.LogWarning($"{prefix}, error.text : {error.text}");
        R7NLogger.LogWarning($"{prefix}, resultString : {text}");
        return null;
    }

    /// <summary>An answer that broke off says nothing: it may be half a list in which a player has typed those words.</summary>
    static bool IsSessionExpired(WebRequestError error, string? text) =>
        (error.isHttpError || string.IsNullOrWhiteSpace(error.text)) && ResponseMessages.IsSessionExpired(error, text);

    static T? Decode<T>(string text, string prefix) where T : Response
    {
        try
        {
            var answer = Json.Read<T>(text, SerializerSettings);
            R7NLogger.Log($"{prefix}, deserialize success : {answer}");
            return answer;
        }
        catch (JsonException exception)
        {
            R7NLogger.LogWarning($"{prefix}, deserialize fail : {exception.Message}");
            return null;
        }
    }

    static string WithoutToken(string body)
    {
        var members = JsonNode.Parse(body)!.AsObject();
        members.Remove("accessToken");
        return Json.Write(members);
    }

    static T Logged<T>(string operation, T result)
    {
        R7NLogger.Log($"{Name} :: {operation} :: result:{result}");
        return result;
    }
}
