namespace Cellora.Teams;

/// <summary>What has gone wrong on a connection. The code 0 is the everyday kind, which the next try may mend.</summary>
readonly record struct SocketFailure(string? message, int code = 0)
{
    public override string ToString() => message ?? "";
}
