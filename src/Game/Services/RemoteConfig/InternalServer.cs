using System.Text.Json;
using Cellora.Account;
using Cellora.Net;

namespace Cellora.Services;

/// <summary>Asks the server for the remote settings, unless the last answer is still good.</summary>
[Guarded(GuardFamily.Platform)]
static class InternalServer
{
    const string ResponseSuccess = "success";

    static Settings? settings;

    static InternalServer() => App.Resetting += () => settings = null;

    /// <summary>Taken at the first fetch: what is cached and throttled belongs to one server.</summary>
    static Settings Server => settings ??= new(
        Addresses.Of(RemoteConfigSettings.Url, "/getConfig"),
        RemoteConfigSettings.FetchTimeoutInMilliseconds / 1000f,
        RemoteConfigSettings.MinimumFetchIntervalInMilliseconds / 1000f);

    /// <summary>True when the info holds new data.</summary>
    public static async Task<bool> GetFetchAsync(ConfigInfo info, TimeSpan cacheExpiration, string platform)
    {
        if (!MayFetch(info, cacheExpiration))
            return false;

        info.LastFetchStatus = LastFetchStatus.Pending;
        var data = ValuesOf(await CallRestApi<FetchResponse>(Server.FetchURL, new FetchRequest(platform)));
        UpdateConfigInfo(info, data, data is null ? FetchFailureReason.Error : FetchFailureReason.Invalid);
        return data is not null;
    }

    static bool MayFetch(ConfigInfo info, TimeSpan cacheExpiration)
    {
        if (Server.FetchURL == "")
            return Refuse("empty ServerUrl");
        if (!Addresses.MayNamePlayer(Server.FetchURL))
            return Refuse("terms not agreed");
        if (info.IsPending)
            return Refuse("pending, already requested");

        var now = Clock.UtcNow;
        var cached = cacheExpiration - (now - info.FetchTime);
        if (info.LastFetchStatus == LastFetchStatus.Success && cached > TimeSpan.Zero)
            return Refuse($"cacheTime, cache time not expired, remaining:{cached.Seconds}s");
        if (info.ThrottledEndTime <= now)
            return true;

        UpdateConfigInfo(info, null, FetchFailureReason.Throttled);
        return Refuse($"throttledTime, throttled time not expired, remaining:{(info.ThrottledEndTime - now).Seconds}s");
    }

    static bool Refuse(string reason)
    {
        InternalLog.Verbose("GetFetchAsync::Fetch Failed with " + reason);
        return false;
    }

    static Dictionary<string, string?>? ValuesOf(FetchResponse? response)
    {
        if (response?.result != ResponseSuccess)
        {
            InternalLog.Error("GetFetchAsync::Fetch Failed with server response:" + response?.reason);
            return null;
        }
        try
        {
            var values = response.data!.ToDictionary(pair => pair.name!, pair => pair.value);
            InternalLog.Verbose("GetFetchAsync::Fetch Success");
            return values;
        }
        catch (ArgumentException exception) // no list, a pair without a name, or one name twice
        {
            InternalLog.Error("GetFetchAsync::Fetch Failed with Exception:" + exception.Message);
            return null;
        }
    }

    static void UpdateConfigInfo(ConfigInfo info, Dictionary<string, string?>? data, FetchFailureReason reason)
    {
        (info.Data, info.FetchTime, info.LastFetchFailureReason) = (data, Clock.UtcNow, reason);
        info.LastFetchStatus = data is null ? LastFetchStatus.Failure : LastFetchStatus.Success;
        if (data is not null)
            info.ThrottledEndTime = info.FetchTime.AddSeconds(Server.MinimumFetchIntervalSec);
    }

    /// <summary>
    /// Nothing after any failure. It doesn't wait for the account: the settings are needed before that is ready.
    /// </summary>
    static async Task<T?> CallRestApi<T>(string apiUrl, object requestObject) where T : class
    {
        var request = Json.Write(requestObject);
        if (!Frames.OnMainThread)
            await Frames.Next();

        var call = $"CallRestApi :: apiUrl:{apiUrl}, ";
        var headers = new Dictionary<string, string>
        {
            [WebRequestHelper.CONTENT_TYPE] = "application/json",
            ["apikey"] = TaloranHelper.UserId ?? Profile.VID,
        };
        InternalLog.Verbose($"{call}request:{request}");
        var (error, text) = await WebRequestHelper.Post(apiUrl, request, Server.TimeoutSec, headers);
        InternalLog.Verbose($"{call}response:{text}");

        if (!string.IsNullOrWhiteSpace(error.text))
            InternalLog.Error($"{call}error:{error.text}");
        else if (string.IsNullOrWhiteSpace(text))
            InternalLog.Error($"{call}resultString is empty");
        else if (JsonValidator.Validate(text))
            return Read<T>(text, call);
        return null;
    }

    static T? Read<T>(string text, string call) where T : class
    {
        try
        {
            var answer = Json.Read<T>(text);
            InternalLog.Verbose($"{call}deserialize success");
            return answer;
        }
        catch (JsonException exception)
        {
            InternalLog.Error($"{call}deserialize fail:{exception.Message}");
            return null;
        }
    }

    sealed record Settings(string FetchURL, float TimeoutSec, float MinimumFetchIntervalSec);

    sealed record FetchRequest(string platform);

    sealed record FetchResponse(string? result, string? reason, FetchData[]? data);

    record struct FetchData(string? name, string? value);
}
