namespace Cellora.Net;

/// <summary>Asks one of our small services, for three seconds at most. The empty text means that no good answer came.</summary>
[Guarded(GuardFamily.Platform)]
static class CorvaneRequest
{
    const float Timeout = 3;

    /// <summary>Query and answer pass the <see cref="Encryptor"/>; nothing is answered when that fails.</summary>
    /// <param name="url">Ends with the query's key and "=".</param>
    public static async Task<string?> GetAsync(string url, IEnumerable<KeyValuePair<string, string>>? parameter)
    {
        Begin(url);
        Assertion.Check(parameter != null, "CorvaneRequest.GetAsync parameter instance is null");
        if (GetParameter(parameter) is not { } query)
            return null;
        return await WaitForRequestGet(url + query) is { } text ? DecryptResponse(text) : "";
    }

    public static async Task<string?> GetAsyncWithoutEncrypt(string url)
    {
        Begin(url);
        return await WaitForRequestGet(url) ?? "";
    }

    /// <summary>The pairs in their order, encrypted as one value that can stand in an address.</summary>
    public static string? GetParameter(IEnumerable<KeyValuePair<string, string>>? parameter)
    {
        Assertion.Check(parameter != null, "CorvaneRequest.GetParameter dictionary instance is null");
        var start = Clock.RealTime;
        var query = string.Join('&', (parameter ?? []).Select(pair => $"{pair.Key}={pair.Value}"));
        if (query == "")
            return "";

        var value = Encryptor.Encrypt(query) is { } encrypted ? UrlEscape.Escape(encrypted) : null;
        R7NLogger.Log($"CorvaneRequest.GetParameter: {TimeSpan.FromSeconds(Clock.RealTime - start)}");
        return value;
    }

    static void Begin(string url)
    {
        R7NLogger.Log($"CorvaneRequest.Get url : {url}");
        Assertion.Check(!string.IsNullOrEmpty(url), "CorvaneRequest.GetAsync url instance is null or empty");
    }

    /// <summary>Nothing after a failure. Being offline is everyday life, and worth no warning.</summary>
    static async Task<string?> WaitForRequestGet(string url)
    {
        try
        {
            using var request = await new NetRequest("GET", url) { Timeout = Timeout }.Send();
            if (request.Result == NetResult.Success)
                return request.Answer!.Text;
            R7NLogger.Log($"WaitForRequestGet: {request.Result} {request.Error}");
        }
        catch (UriFormatException exception)
        {
            R7NLogger.LogWarning($"WaitForRequestGet. Exception : {exception.Message}");
        }
        return null;
    }

    static string? DecryptResponse(string responseText)
    {
        Assertion.Check(responseText != "", "CorvaneRequest.DecryptResponse responseText is null or empty");
        var decrypted = Encryptor.Decrypt(responseText);
        R7NLogger.Log($"CorvaneRequest.decrypted : {decrypted}");
        return decrypted;
    }
}
