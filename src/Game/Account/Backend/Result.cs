namespace Cellora.Account;

/// <summary>How a backend call ended, without its answer.</summary>
readonly record struct Result(ErrorCode Error, string? Message)
{
    public bool HasError() => Error.HasError();
}
