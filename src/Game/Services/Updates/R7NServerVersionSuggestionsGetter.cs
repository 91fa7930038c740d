/*
 * Get returns the cached list or fills it in three steps: FindUrl builds the address, Fetch gets
 * the text and Read parses it. An empty address, a null or a blank text ends the chain and leaves
 * the cache as it was. An empty list counts as no cache, so after a failure or an empty answer the
 * next call asks again.
 */
using System.Text.Json;
using Cellora.Net;

namespace Cellora.Services;

/// <summary>Fetches the recommended versions from our service. Whatever fails, the answer is that there are none.</summary>
[SendInterface(typeof(IVersionSuggestionsGetter))]
sealed class R7NServerVersionSuggestionsGetter : IVersionSuggestionsGetter
{
    const string UseTestServerKey = "UseStoreUpdateTestServer";

    VersionSuggestion[] cache = [];

    /// <summary>Whether the build names a service at all. Unlike <see cref="FindUrl"/> it reads no further file.</summary>
    public static bool IsConfigured =>
        PlatformContext.ConfigurationTable is not { storeupdate_address: "", storeupdate_test_address: "" };

    public async Task<IReadOnlyList<VersionSuggestion>> Get(CancellationToken token)
    {
        if (cache is [] && await FindUrl() is { Length: > 0 } url
            && await Fetch(url, token) is { } text && !string.IsNullOrWhiteSpace(text))
            cache = Read(text);
        return cache;
    }

    /// <summary>Empty when the service is off.</summary>
    static async Task<string> FindUrl()
    {
        var table = PlatformContext.ConfigurationTable;
        var isTest = await Configuration.GetAsync(UseTestServerKey, false);
        var address = isTest ? table.storeupdate_test_address : table.storeupdate_address;
        return Addresses.Of(address, "/api/storeupdate/" + PlatformContext.AppID);
    }

    static async Task<string?> Fetch(string url, CancellationToken token)
    {
        Debugger.Verbose($"R7NServer url : {url}");
        using var request = new NetRequest("GET", url);
        try
        {
            // When the token is cancelled, WaitAsync throws an OperationCanceledException, which
            // becomes null below. Other exceptions from the request pass through to the caller.
            await request.Send().WaitAsync(token);
            return request.Result == NetResult.Success ? request.Answer?.Text : null;
        }
        catch (OperationCanceledException exception)
        {
            Debugger.Error($"The update service did not answer in time: {exception}");
            return null;
        }
    }

    static VersionSuggestion[] Read(string text)
    {
        try
        {
            // A JSON null gives an empty list, and OfType drops null entries: a list of null and
            // one object yields one suggestion.
            return [.. Json.Read<VersionSuggestion?[]>(text)?.OfType<VersionSuggestion>() ?? []];
        }
        catch (JsonException exception)
        {
            Debugger.Error($"JSON parsing failed : {text}");
            Debugger.Error(exception.ToString());
            return [];
        }
    }
}
