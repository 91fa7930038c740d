namespace Cellora.Account;

enum ErrorCode
{
    None,

    /// <summary>The server said no. The result still carries its answer.</summary>
    ServerError,
    NetworkError,
    InvalidInput,
    DeserializeFailed,
    NotReadyToRequest,
    InternalError,
    SessionExpired,

    /// <summary>The server is under maintenance.</summary>
    ServiceUnavailable,
}
