namespace Cellora.Account;

enum LoginResult
{
    Success,
    SuccessWithResolveDuplicateLogin,
    NotSupportedSocial,

    /// <summary>The sign-in itself failed, or the player left it.</summary>
    NativeLoginFail,

    /// <summary>Our own server refused.</summary>
    R7NLoginFail,
    NetworkError,
    ServiceUnavailable,
}
