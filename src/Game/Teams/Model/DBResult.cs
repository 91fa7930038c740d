namespace Cellora.Teams;

/// <summary>How a team operation ended.</summary>
/// <remarks>
/// The empty result is what the guard answers after an exception, so it reads as a failure although success is code 0.
/// </remarks>
readonly struct DBResult(DBErrorCode error)
{
    readonly DBErrorCode? code = error;

    public DBErrorCode error => code ?? DBErrorCode.UnknownError;

    public bool IsSuccess => error == DBErrorCode.None;

    public static implicit operator DBResult(DBErrorCode error) => new(error);

    public override string ToString() => $"DBResult error:{error}";
}
