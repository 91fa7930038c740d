namespace Cellora.Teams;

/// <summary>How a team operation ended, and the two things it found.</summary>
readonly struct DBResult<T1, T2>(DBErrorCode error, T1 data1, T2 data2)
{
    public readonly T1 data1 = data1;
    public readonly T2 data2 = data2;

    readonly DBResult outcome = error;

    public DBResult(T1 data1, T2 data2) : this(DBErrorCode.None, data1, data2) { }

    public DBErrorCode error => outcome.error;

    public override string ToString() => outcome.ToString();
}
