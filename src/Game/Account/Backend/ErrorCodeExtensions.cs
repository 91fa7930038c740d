/*
 * Counts every code except None as an error, ServerError and ServiceUnavailable included.
 */
namespace Cellora.Account;

static class ErrorCodeExtensions
{
    public static bool HasError(this ErrorCode code) => code != ErrorCode.None;
}
