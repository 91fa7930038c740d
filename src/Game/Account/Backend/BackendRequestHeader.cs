/*
 * Builds the header set for one request: JSON content, the user id, and a bearer token when there
 * is one. R7QXBackend makes a new instance for each call and posts the copy from Headers, so a
 * change of account shows up in the next request and not in one already built.
 */
namespace Cellora.Account;

/// <summary>The headers of a request to a backend service, with the account as it is at this moment.</summary>
sealed class BackendRequestHeader
{
    public const string CONTENT_TYPE = "Content-Type";
    public const string CONTENT_ENCODING = "Content-Encoding";
    public const string USER_ID = "userId";
    public const string AUTHORIZATION = "Authorization";

    const string Name = "Taloran :: BackendRequestHeader";

    readonly Dictionary<string, string> headers = new()
    {
        [CONTENT_TYPE] = "application/json",
        [USER_ID] = TaloranHelper.UserId ?? Profile.VID,
    };

    /// <param name="accessToken">Without one, that of the current account.</param>
    public BackendRequestHeader(string? accessToken = null)
    {
        // An empty token counts as none and falls back to the current account's. If that is empty
        // too, the Authorization header is left out altogether.
        if ((string.IsNullOrEmpty(accessToken) ? TaloranHelper.AccessToken : accessToken) is { Length: > 0 } token)
            headers[AUTHORIZATION] = $"Bearer {token}";
    }

    /// <summary>A copy.</summary>
    public Dictionary<string, string> Headers => new(headers);

    [Guarded(GuardFamily.Network)]
    public void SetHeader(string key, string? value)
    {
        Assertion.Check(!string.IsNullOrEmpty(key), $"{Name} :: SetHeader : key is null or empty");
        Assertion.Check(!string.IsNullOrEmpty(value), $"{Name} :: SetHeader : value is null or empty");
        // Replaces a value that is already there, the defaults included; a null that gets past the
        // check is stored as empty text.
        headers[key] = value ?? "";
    }

    [Guarded(GuardFamily.Network)]
    public bool ContainsKey(string key)
    {
        Assertion.Check(!string.IsNullOrEmpty(key), $"{Name} :: ContainsKey : key is null or empty");
        return headers.ContainsKey(key);
    }
}
