namespace Cellora.Account;

/// <summary>What every answer of a backend service begins with.</summary>
class R7QXResponse
{
    public string? result;

    /// <summary>Why the result is not a success.</summary>
    public string? reason;
}
