namespace Cellora;

/// <summary>How a platform operation ended, with what it found.</summary>
readonly record struct R7NResult<T>(R7NResultType ResultType, string? Message = null, T? Data = default)
{
    public R7NResult(T data) : this(R7NResultType.Success, "", data) { }

    public R7NResult(R7NResult result) : this(result.ResultType, result.Message) { }

    public bool HasError => ResultType != R7NResultType.Success;

    /// <summary>The same ending with other data.</summary>
    public R7NResult<TNew> ChangeType<TNew>(TNew? newData = default) => new(ResultType, Message, newData);

    public static implicit operator R7NResult(R7NResult<T> result) => new(result.ResultType, result.Message);
}
