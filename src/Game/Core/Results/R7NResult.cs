/*
 * Pairs an ending with an optional message. Success is the zero value of the enum, so a default
 * R7NResult has no error.
 */
namespace Cellora;

/// <summary>How a platform operation ended.</summary>
readonly record struct R7NResult(R7NResultType ResultType = R7NResultType.Success, string? Message = null)
{
    public static readonly R7NResult Success = new(R7NResultType.Success);
    public static readonly R7NResult Failure = new(R7NResultType.Fail);

    public bool HasError => ResultType != R7NResultType.Success;
}
