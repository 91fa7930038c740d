using Microsoft.AspNetCore.Http;

namespace Cellora.Server;

/// <summary>Ends a call with a no, and undoes whatever it has written.</summary>
/// <param name="status">Games read the reason only with status 200; any other is a network error to them.</param>
sealed class Refusal(string reason, int status = StatusCodes.Status200OK) : Exception(reason)
{
    public int Status { get; } = status;

    public string Result { get; init; } = "fail";

    /// <summary>Games know these words, and quit when they hear them.</summary>
    public static Refusal BadToken() => new("Invalid authentication credentials", StatusCodes.Status401Unauthorized);

    /// <summary>No game of ours sends that. The reason never quotes the request.</summary>
    public static Refusal Malformed(string reason) => new(reason, StatusCodes.Status400BadRequest);
}
