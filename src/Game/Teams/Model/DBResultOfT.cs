namespace Cellora.Teams;

/// <summary>How a team operation ended, and what it found. Here too the empty result is a failure.</summary>
readonly struct DBResult<T>(DBErrorCode error, T data)
{
    public readonly T data = data;

    readonly DBResult outcome = error;

    public DBResult(T data) : this(DBErrorCode.None, data) { }

    public DBErrorCode error => outcome.error;

    public bool IsSuccess => outcome.IsSuccess;

    /// <summary>A failure carries the empty value.</summary>
    public static implicit operator DBResult<T>(DBErrorCode error) => new(error, default!);

    public override string ToString() => outcome.ToString();
}
