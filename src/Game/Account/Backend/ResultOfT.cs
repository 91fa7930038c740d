namespace Cellora.Account;

/// <summary>How a backend call ended, and the answer if one could be read.</summary>
readonly record struct Result<T>(ErrorCode Error, string? Message, T? Data)
{
    public Result(T data) : this(ErrorCode.None, "", data) { }

    public Result(Result other) : this(other.Error, other.Message, default) { }

    public static implicit operator Result(Result<T> result) => new(result.Error, result.Message);

    public bool HasError() => Error.HasError();

    public Result<TOther> ChangeType<TOther>(TOther newData) => new(Error, Message, newData);

    /// <summary>For logs and fail reasons, so without the answer: it may hold a password.</summary>
    public override string ToString() => $"{Error} / {Message}";
}
