/*
 * Builds the headers of one request from its type and access token, and tells the sender through
 * UseGzip which body format those headers announce. The user id is optional and is set after
 * construction, so it must be set before Headers is read for sending.
 */
using Cellora.Account;

namespace Cellora.CloudSave;

/// <summary>The headers of one request to the cloud save.</summary>
sealed class BackendHeaderHandler
{
    readonly ApiRequestType requestType;
    readonly BackendRequestHeader header;

    public BackendHeaderHandler(ApiRequestType requestType, string? accessToken)
    {
        if (!Enum.IsDefined(requestType))
            throw new ArgumentOutOfRangeException(nameof(requestType));
        (this.requestType, header) = (requestType, new(accessToken));
        if (!UseGzip)
            return;
        // The body is a web form that is then packed, so both headers are needed; Json requests
        // get neither of them here.
        header.SetHeader(BackendRequestHeader.CONTENT_TYPE, "application/x-www-form-urlencoded");
        header.SetHeader(BackendRequestHeader.CONTENT_ENCODING, "gzip");
    }

    /// <summary>A copy.</summary>
    public Dictionary<string, string> Headers => header.Headers;

    public bool UseGzip => requestType == ApiRequestType.Gzip;

    public bool HasUserId => header.ContainsKey(BackendRequestHeader.USER_ID);

    [Guarded(GuardFamily.Platform)]
    public void SetUserId(string? userId)
    {
        Assertion.Check(!string.IsNullOrEmpty(userId), "Imprinta :: Backend :: SetUserId : userId is null or empty");
        header.SetHeader(BackendRequestHeader.USER_ID, userId);
        R7NLogger.Log($"Imprinta :: Backend :: SetUserId : {userId}");
    }
}
