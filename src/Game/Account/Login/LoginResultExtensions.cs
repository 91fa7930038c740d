/*
 * Counts a login that settled a duplicate account as success too.
 */
namespace Cellora.Account;

static class LoginResultExtensions
{
    public static bool IsSuccess(this LoginResult result) =>
        result is LoginResult.Success or LoginResult.SuccessWithResolveDuplicateLogin;
}
